import type {Operation} from './types'

/** What a plug-in only tells its host. The log shows it. */
const paths = [
  'common/dismissLoading',
  'common/keyboardSwitch',
  'common/rnGestureBackEnable',
  'common/showToast',
  'common/showTips',
  'common/firebaseLog',
  'common/vasStrategyChange',
  'noticeNative/cloudStrategyStateChange',
  'intelligent/SceneExecute',
  'intelligent/refreshHomeSceneList',
  'intelligent/notifyWidget',
  'intelligent/notifyGeofence',
  'intelligent/updateArmStatus',
  'agent/handleNativeEvent',
]

export const notices: Record<string, Operation> = Object.fromEntries(paths.map(path => [path, () => undefined]))
