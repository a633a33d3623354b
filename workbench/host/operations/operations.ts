import {account} from './account'
import {application} from './application'
import {containers} from './containers'
import {devices} from './devices'
import {families} from './families'
import {hostPages} from './hostPages'
import {notices} from './notices'
import {payments} from './payments'
import {scenes} from './scenes'
import type {Operation} from './types'
import {uploads} from './uploads'

/** Everything that the host does for a plug-in, by path. */
export const operations: Record<string, Operation> = {
  ...account,
  ...application,
  ...containers,
  ...devices,
  ...families,
  ...hostPages,
  ...notices,
  ...payments,
  ...scenes,
  ...uploads,
}
