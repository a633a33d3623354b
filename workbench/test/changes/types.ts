import type {Settings} from '@app/workbench/host/types'
import type {Frame, Page} from 'playwright-core'

/** Module key of the plug-in, component name and launch parameters. */
export type Opening = [module: string, component: string, ext?: object]

/** Control to press, as `find` accepts it, or a function for anything more complex. */
export type Step = string | ((page: Page, frame: Frame) => Promise<void>)

/** Change that a user makes, and what the screen must show once the server has stored it. */
export interface Change {
  name: string
  /** Server method that makes the change. */
  method: string
  edition?: Settings['edition']
  page: Opening
  press: Step[]
  /** Steps that the user repeats after being offline, when the app couldn't learn that the change was made. */
  again?: Step[]
  /** The edited page closes after the change. `behind` is the page below it, `next` is a page to open afterwards. */
  behind?: Opening
  next?: Opening
  /**
   * What `find` must find exactly once in the end, and what it must not find. Toasts prove nothing, because they
   * disappear by themselves.
   */
  shows?: string
  gone?: string
}
