import type {Operation} from './types'

/** Titles of the host app's own pages, keyed by the operation that opens them. */
const titles: Record<string, string> = {
  'common/webview': 'Web page',
  'common/pushWebviewContainer': 'Web page',
  'common/openNativeContainer': 'Page of the app',
  'common/mailSetting': 'E-mail settings',
  'common/accountAndSafe': 'Account and safety',
  'common/openNativeBindPhonePage': 'Phone number',
  'common/gotoScanPage': 'Scan a code',
  'common/openPdf': 'Document',
  'common/showAlertView': 'Notice',
  'common/wechatFriends': 'Share with friends',
  'common/wechatMoments': 'Share with everyone',
  'common/WXOpenMiniProgram': 'Mini program',
  'intelligent/showSetSceneDialog': 'Set up the home mode',
  'media/videoList': 'Recordings',
  'media/gotoMessage': 'Messages',
  'media/gotoRecycleBinRecordList': 'Deleted recordings',
  'media/gotoSingleRecordPage': 'Recording',
  'media/gotoPreview': 'Live view',
  'media/playLive': 'Live view',
  'media/openCloudPlay': 'Cloud recording',
  'message/gotoAiSearch': 'Search recordings',
  'message/toDailyEvent': 'Events of the day',
  'message/toAiDailyQuickLook': 'The day at a glance',
  'message/toSecurityReport': 'Security report',
  'message/gotoMessageList': 'Messages',
  'device/gotoSetting': 'Device settings',
  'device/goMiddlePage': 'Device',
  'device/gotoSweeperMiddle': 'Robot',
  'device/shareCodePage': 'Share a device',
}

export const hostPages: Record<string, Operation> = Object.fromEntries(
  Object.entries(titles).map(([path, title]) => [
    path,
    (params, {phone}) => {
      phone.showHostPage(title, params)
    },
  ]),
)
