import {definePlugin, toSameNameRoutes} from '@app/runtime/plugin/definePlugin'
import {trackLibraryUse} from '@app/runtime/trackLibraryUse'
import {sceneTables} from '@app/texts/scenes/tables'
import {sceneStore} from '../core/appModel'
import {exitApp} from '../core/bridge'
import {buildInfo} from '../core/buildInfo'
import {sceneModuleConfig as names} from '../core/config'
import {fetchFeatureGuide} from '../home/guide/featureGuide'
import {prepare} from './prepare'
import {routes} from './routes'
import {SceneFailure} from './SceneFailure'
import {SceneFrame} from './SceneFrame'

export const {Root: SceneRoot} = definePlugin({
  moduleKey: names.moduleKey,
  bundle: {name: names.moduleKey, version: buildInfo.version},
  components: toSameNameRoutes([
    names.home,
    names.conditionSettings,
    names.smartSceneSort,
    names.deviceSceneList,
    names.editScene,
    names.recommend,
    names.actionConfig,
    names.scheduleEnable,
    names.scheduleConfig,
    names.executionLog,
    names.sceneSetting,
    names.autoDetailPage,
    names.armedDeviceStatus,
    names.sceneSiriList,
    names.siriShortcutList,
    names.homeSceneSetting,
    names.validityScope,
  ]),
  routes,
  launchIn: 'store',
  store: sceneStore,
  texts: {tables: sceneTables},
  theme: {mode: 'host', rtlGesture: true},
  renderRecord: {form: 'short'},
  prepare,
  afterStart(launch) {
    trackLibraryUse('store')
    void fetchFeatureGuide(launch)
  },
  exit: exitApp,
  failure: SceneFailure,
  frame: SceneFrame,
})
