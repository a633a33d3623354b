import type {Settings} from '@app/workbench/host/types'
import type {Frame, Page} from 'playwright-core'

/** Module key of the plug-in, the page's name, and what it is opened with. */
export type Opening = [module: string, component: string, ext?: object]

/** What `find` finds, to be pressed; or what takes more than that. */
export type Step = string | ((page: Page, frame: Frame) => Promise<void>)

/** One thing that users change, and what they must see once the cloud has it. */
export interface Change {
  name: string
  /** The request that changes it. */
  method: string
  edition?: Settings['edition']
  page: Opening
  press: Step[]
  /** What the user presses again where nobody could tell that it was done. */
  again?: Step[]
  /** The page closes when it is done: this one lies behind it, or is opened then. */
  behind?: Opening
  next?: Opening
  /** What `find` finds in the end, once, and what it doesn't. Notices go by themselves, and prove nothing. */
  shows?: string
  gone?: string
}
