import type {Operation} from './types'

/** Operations that only notify the host. The simulated phone just logs them. */
const noticePaths = [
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

/** Refreshes the offers on the host app's pages, because a changed plan can change what they offer. */
const refreshOfferViews: Operation = (_params, {phone}) => {
  for (const type of ['AddServiceRecommendRefresh', 'AddServiceRecommendFromMyRefresh'])
    phone.send('ADD_SERVICE_NOTICE', {type})
}

export const notices: Record<string, Operation> = {
  ...Object.fromEntries(noticePaths.map(path => [path, () => undefined])),
  'noticeNative/cloudStrategyStateChange': refreshOfferViews,
}
