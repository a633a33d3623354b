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
  'media/startDownLoadWithCloudPlay',
  'intelligent/SceneExecute',
  'intelligent/refreshHomeSceneList',
  'intelligent/notifyWidget',
  'intelligent/notifyGeofence',
  'intelligent/updateArmStatus',
  'agent/handleNativeEvent',
]

/** A plan has changed: what the app's pages offer may have, too. */
const tellOffers: Operation = (_params, {phone}) => {
  for (const type of ['AddServiceRecommendRefresh', 'AddServiceRecommendFromMyRefresh'])
    phone.send('ADD_SERVICE_NOTICE', {type})
}

export const notices: Record<string, Operation> = {
  ...Object.fromEntries(paths.map(path => [path, () => undefined])),
  'noticeNative/cloudStrategyStateChange': tellOffers,
}
