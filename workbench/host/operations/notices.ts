import type {Operation} from './types'

/** Operations that only notify the host. The simulated phone just logs them. */
const paths = [
  'common/dismissLoading',
  'common/keyboardSwitch',
  'common/rnGestureBackEnable',
  'common/showToast',
  'common/showTips',
  'common/firebaseLog',
  'common/vasStrategyChange',
  'media/startDownLoadWithCloudPlay',
  'intelligent/SceneExecute',
  'intelligent/refreshHomeSceneList',
  'intelligent/notifyWidget',
  'intelligent/notifyGeofence',
  'intelligent/updateArmStatus',
  'agent/handleNativeEvent',
]

/** Tells the offers on the host app's pages to refresh, since a changed plan can change what they offer. */
const tellOffers: Operation = (_params, {phone}) => {
  for (const type of ['AddServiceRecommendRefresh', 'AddServiceRecommendFromMyRefresh'])
    phone.send('ADD_SERVICE_NOTICE', {type})
}

export const notices: Record<string, Operation> = {
  ...Object.fromEntries(paths.map(path => [path, () => undefined])),
  'noticeNative/cloudStrategyStateChange': tellOffers,
}
