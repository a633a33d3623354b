import type {Frame, Locator} from 'playwright-core'
import {text} from '../browserHelpers'

/** Finds all visible elements by text, label or Playwright selector, such as "id=…" or "role=…". */
export const findVisible = (frame: Frame, name: string): Locator =>
  (/^(id|data-testid|role|text)=/.test(name)
    ? frame.locator(name)
    : frame.getByLabel(name, {exact: true}).or(text(frame, name))
  ).filter({visible: true})

export const getOffSwitchSelector = (name: string) => `role=switch[name="${name}"][checked=false]`
