import {isMainland} from '@app/runtime/edition/edition'
import {showcaseReportMessages} from '@app/runtime/errors/reportMessages'
import {definePlugin, toSameNameRoutes} from '@app/runtime/plugin/definePlugin'
import {showcaseTables} from '@app/texts/showcase/tables'
import {showcaseStore} from '../core/appModel'
import {dismissLoading, exitApp} from '../core/bridge'
import {buildInfo} from '../core/buildInfo'
import {showcaseBundleConfig} from '../core/config'
import {prepare} from './prepare'
import {routes} from './routes'
import {ShowcaseFailure} from './ShowcaseFailure'
import {ShowcaseFrame} from './ShowcaseFrame'

const {moduleKey} = showcaseBundleConfig

export const {Root: ShowcaseRoot} = definePlugin({
  moduleKey,
  scheme: isMainland() ? 'mv' : 'orvel',
  bundle: {name: moduleKey, version: buildInfo.version},
  reportMessages: showcaseReportMessages,
  components: toSameNameRoutes(Object.keys(routes)),
  routes,
  frame: ShowcaseFrame,
  launchIn: 'store',
  store: showcaseStore,
  userOptional: true,
  // Two translations are empty in every language. Without `emptyIsText`, their keys would be shown instead.
  texts: {tables: showcaseTables, allLanguages: true, emptyIsText: true},
  theme: {mode: 'host', background: 'c43'},
  renderRecord: {form: 'undivided'},
  dismissLoading,
  prepare,
  exit: exitApp,
  failure: ShowcaseFailure,
})
