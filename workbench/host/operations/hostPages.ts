import type {Operation} from './types'

/** Titles of the host app's own pages, keyed by the operation that opens them. */
const titles: Record<string, string> = {
  // The only `url` is "/video/horizonalVideoVC", a camera's video in landscape.
  'common/openNativeContainer': 'Host app page',
  'common/mailSetting': 'Email settings',
  'common/accountAndSafe': 'Account and security',
  'common/openNativeBindPhonePage': 'Phone number',
  'common/gotoScanPage': 'Scan QR code',
  'common/openPdf': 'Document',
  'common/showAlertView': 'Notice',
  'common/wechatFriends': 'Share with WeChat friends',
  'common/wechatMoments': 'Share to WeChat Moments',
  'intelligent/showSetSceneDialog': 'Home mode setup',
  // `queryType` is "2" for recordings in the cloud, and "0" for those on the memory card. `querySubType` is the type of
  // detection, such as "2001" for people, or "0" for all recordings.
  'media/videoList': 'Recordings',
  'media/gotoMessage': 'Messages',
  'media/gotoRecycleBinRecordList': 'Recordings of removed cameras',
  'media/gotoSingleRecordPage': 'Recording',
  'media/gotoPreview': 'Live view',
  'media/playLive': 'Live view',
  'media/openCloudPlay': 'Cloud recording',
  'message/gotoAiSearch': 'Search recordings',
  'message/toDailyEvent': 'Daily events',
  'message/toAiDailyQuickLook': 'Daily summary',
  'message/toSecurityReport': 'Security report',
  'message/gotoMessageList': 'Messages',
  'device/gotoSetting': 'Device settings',
  'device/goMiddlePage': 'Device',
  'device/gotoSweeperMiddle': 'Robot',
  'device/shareCodePage': 'Share device',
}

export const hostPages: Record<string, Operation> = Object.fromEntries(
  Object.entries(titles).map(([path, title]) => [
    path,
    (params, {phone}) => {
      phone.showHostPage(title, params)
    },
  ]),
)
