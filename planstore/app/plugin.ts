import {edition} from '@app/runtime/edition/edition'
import {definePlugin} from '@app/runtime/plugin/definePlugin'
import {serviceTheme} from '@app/services/base/serviceTheme'
import {ServiceFailure} from '@app/services/ui/ServiceFailure'
import {createOemTables} from '@app/texts/planstore/createOemTables'
import {planStoreTables} from '@app/texts/planstore/tables'
import {planStore} from '../core/appModel'
import {exitRnContainer} from '../core/bridge'
import {buildInfo} from '../core/settings/buildInfo'
import {protectModuleConfig} from '../core/settings/config'
import {isOEM, serviceName} from '../core/settings/editionSwitches'
import {background} from './background'
import {fetchScreenSettings} from './fetchScreenSettings'
import {routesByComponent} from './getFirstRoute'
import {prepare} from './prepare'
import {routes} from './routes'
import {StoreFrame} from './StoreFrame'

const {brandName} = edition.config
/** Names for the texts of OEM editions. Editions that don't name their service keep our name for it, "virove dero". */
const brand = {serviceName: serviceName || 'virove dero', brandName}

export const {Root: PlanStoreRoot} = definePlugin({
  moduleKey: protectModuleConfig.moduleKey,
  bundle: buildInfo,
  screenModule: 'vipStrategy',
  components: routesByComponent,
  routes,
  frame: StoreFrame,
  signInGate: true,
  launchIn: 'route',
  passOn: ['rnKey', 'enter_from'],
  store: planStore,
  texts: {tables: isOEM ? createOemTables(brand) : planStoreTables, allLanguages: true, reportMissing: true},
  theme: serviceTheme,
  renderRecord: {form: 'short', module: 'vipStrategy'},
  prepare,
  afterFirstFrame: fetchScreenSettings,
  afterStart: background,
  exit: exitRnContainer,
  failure: ServiceFailure,
})
