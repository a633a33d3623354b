import {edition, getOemFlag, isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './buildInfo'

/** Names and feature flags of the plug-in. Flags are strings. */
export const sceneModuleConfig = {
  /** Key under which the edition's host app registers the plug-in. */
  moduleKey: isMainland() ? 'VADavidivoriv' : 'ZadudidarazUrede',
  bundleVersion: buildInfo.version,
  familiesModuleKey: isMainland() ? 'MVFamilies' : 'families',
  familiesModuleName: 'Families',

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

  mainland: isMainland() ? 'true' : 'false',
  get isOEM() {
    return getOemFlag('true')
  },
  /** 'N' hides the recommendations in OEM apps. */
  smart_scenes_recommended: edition.config.smart_scenes_recommended,
  /** 'N' hides the preset position setting for devices without a product ID. */
  smart_action_paas_ptz_linkage: edition.config.smart_action_paas_ptz_linkage,

  /** Server folder of the scene images. */
  imgKey: edition.config.sceneImageFolder[edition.region],
  resourcePath: 'app',
} as const
