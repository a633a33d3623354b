import type {Locator} from 'playwright-core'
import {type SearchRoot, text} from '../browserHelpers'

/** Finds all visible elements by text, label or Playwright selector, such as "id=…" or "role=…". */
export const findVisible = (place: SearchRoot, name: string): Locator =>
  (/^(id|data-testid|role|text)=/.test(name)
    ? place.locator(name)
    : place.getByLabel(name, {exact: true}).or(text(place, name))
  ).filter({visible: true})

export const getOffSwitchSelector = (name: string) => `role=switch[name="${name}"][checked=false]`
