import type {Locator} from 'playwright-core'
import {type SearchRoot, text} from '../browserHelpers'

/** Finds all visible elements by text, label or Playwright selector, such as "id=…" or "role=…". */
export function findVisible(place: SearchRoot, name: string): Locator {
  const isSelector = /^(id|data-testid|role|text)=/.test(name)
  const elements = isSelector ? place.locator(name) : place.getByLabel(name, {exact: true}).or(text(place, name))
  return elements.filter({visible: true})
}

export const getOffSwitchSelector = (name: string) => `role=switch[name="${name}"][checked=false]`
