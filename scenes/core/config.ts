import {edition, getOemFlag, isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './buildInfo'

/** OEM flag that the plug-in was built with, for editions that don't set one. */
const BUILT_AS_OEM = 'true'

/** Name by which devices' own plug-ins know this one. */
export const SCENES_PLUGIN_NAME = 'REZodozodarori'

/** Names and settings of the plug-in. */
export const sceneModuleConfig = {
  /** Key under which the edition's host app registers the plug-in. */
  moduleKey: isMainland() ? 'VADavidivoriv' : 'ZadudidarazUrede',
  bundleVersion: buildInfo.version,
  familiesModuleKey: isMainland() ? 'MVFamilies' : 'families',
  familiesModuleName: 'Families',

  // Screens, by the names of their routes.
  weather: 'Weather',
  weatherManager: 'WeatherManager',
  home: 'Home',
  homeSceneSetting: 'HomeSceneSetting',
  smartSceneSort: 'SmartSceneSort',
  deviceSceneList: 'DeviceSceneList',
  conditionSettings: 'ConditionSettings',
  dndMode: 'DNDMode',
  editScene: 'EditScene',
  selectDevice: 'SelectDevice',
  recommend: 'Recommend',
  actionConfig: 'ActionConfig',
  scheduleEnable: 'ScheduleEnable',
  scheduleConfig: 'ScheduleConfig',
  executionLog: 'ExecutionLog',
  armedDeviceStatus: 'ArmedDeviceStatus',
  autoDetailPage: 'AutoDetailPage',
  sceneSetting: 'SceneSetting',
  sceneSiriList: 'SceneSiriList',
  siriShortcutList: 'SiriShortcutList',
  validityScope: 'ValidityScope',

  // Flags, all of them strings.
  mainland: isMainland() ? 'true' : 'false',
  // A getter, so that tests can set the edition.
  get isOEM() {
    return getOemFlag(BUILT_AS_OEM)
  },
  /** 'N' hides the recommendations in OEM apps. */
  smart_scenes_recommended: edition.config.smart_scenes_recommended,
  /** 'N' hides the preset position setting for devices without a product ID. */
  smart_action_paas_ptz_linkage: edition.config.smart_action_paas_ptz_linkage,

  /** Server folder of the scene images. */
  imgKey: edition.config.sceneImageFolder[edition.region],
  resourcePath: 'app',
} as const
