import {account} from './account'
import {application} from './application'
import {appStore} from './appStore'
import {containers} from './containers'
import {devices} from './devices'
import {families} from './families'
import {hostPages} from './hostPages'
import {notices} from './notices'
import {payments} from './payments'
import {scenes} from './scenes'
import type {Operation} from './types'
import {uploads} from './uploads'

/** All operations that the host carries out for plug-ins, keyed by path. */
export const operations: Record<string, Operation> = {
  ...account,
  ...application,
  ...appStore,
  ...containers,
  ...devices,
  ...families,
  ...hostPages,
  ...notices,
  ...payments,
  ...scenes,
  ...uploads,
}
