import {definePlugin} from '@app/runtime/plugin/definePlugin'
import {ServiceFailure} from '@app/services/ui/ServiceFailure'
import {myServiceTables} from '@app/texts/myservices/tables'
import {mineStore} from '../core/appModel'
import {exitRnContainer} from '../core/bridge'
import {buildInfo} from '../core/buildInfo'
import {mineConfig} from '../core/config'
import {MineFrame} from './MineFrame'
import {prepare} from './prepare'
import {routes} from './routes'

export const {Root: MyServicesRoot} = definePlugin({
  moduleKey: mineConfig.moduleKey,
  bundle: buildInfo,
  screenModule: buildInfo.name,
  components: {AddServiceRecommendFromMy: {route: 'MyServiceList', kind: 'embedded'}},
  routes,
  frame: MineFrame,
  launchIn: 'route',
  store: mineStore,
  texts: {tables: myServiceTables},
  theme: {mode: 'host'},
  prepare,
  exit: exitRnContainer,
  failure: ServiceFailure,
})
