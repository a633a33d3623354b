import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageByFileName} from '../images/getImage'
import {findByGrade, type Grade} from './grades'

/** Image files by benefit. */
type Icons = Record<string, string>

/**
 * Benefit icons by grade. Not every grade has an icon for each benefit, and for Pro, `inspectionStrategy` replaces
 * `inspection`.
 */
const planIcons: Record<Exclude<Grade, 'starter'>, Icons> = {
  basic: {
    storageStrategy: 'basicEquityIcon_storageStrategy',
    deviceShareStrategy: 'basicEquityIcon_deviceShareStrategy',
    gifStrategy: 'basicEquityIcon_gifStrategy',
    bigPicPush: 'basicEquityIcon_bigPicPush',
    humanAlarmStrategy: 'basicEquityIcon_humanAlarmStrategy',
    localRecordDownload: 'basicEquityIcon_localRecordDownload',
    happyDay: 'basicEquityIcon_happyDay',
    securityReportStrategy: 'basicEquityIcon_securityReportStrategy',
    alarmPicture: 'basicEquityIcon_alarmPicture',
    inspection: 'basicEquityIcon_inspection',
  },
  plus: {
    storageStrategy: 'plusEquityIcon_storageStrategy',
    deviceShareStrategy: 'plusEquityIcon_deviceShareStrategy',
    gifStrategy: 'plusEquityIcon_gifStrategy',
    bigPicPush: 'plusEquityIcon_bigPicPush',
    humanAlarmStrategy: 'plusEquityIcon_humanAlarmStrategy',
    localRecordDownload: 'plusEquityIcon_localRecordDownload',
    happyDay: 'plusEquityIcon_happyDay',
    securityReportStrategy: 'plusEquityIcon_securityReportStrategy',
    alarmPicture: 'plusEquityIcon_alarmPicture',
    inspection: 'plusEquityIcon_inspection',
  },
  entry: {
    storageStrategy: 'entryEquityIcon_storageStrategy',
    deviceShareStrategy: 'entryEquityIcon_deviceShareStrategy',
    gifStrategy: 'entryEquityIcon_gifStrategy',
    bigPicPush: 'entryEquityIcon_bigPicPush',
    humanAlarmStrategy: 'entryEquityIcon_humanAlarmStrategy',
    localRecordDownload: 'entryEquityIcon_localRecordDownload',
    happyDay: 'entryEquityIcon_happyDay',
    securityReportStrategy: 'entryEquityIcon_securityReportStrategy',
    alarmPicture: 'entryEquityIcon_alarmPicture',
    inspection: 'entryEquityIcon_inspection',
  },
  pro: {
    storageStrategy: 'Icon_Pro_cloudStorage_2x',
    deviceShareStrategy: 'icon_pro_devicesharing_2x',
    gifStrategy: 'icon_pro_messagegif_2x',
    bigPicPush: 'icon_pro_slarmmessagepic_2x',
    alarmPicture: 'icon_pro_slarmmessagepic_2x',
    humanAlarmStrategy: 'icon_pro_ai_2x',
    localRecordDownload: 'Icon_Pro_SDCard_2x',
    happyDay: 'icon_pro_happyday_2x',
    securityReportStrategy: 'icon_pro_securityreport_2x',
    inspectionStrategy: 'Icon_Pro_inspection_2x',
    continuousCloudStorage: 'icon_pro_24hcloudstorage_2x',
    DescriptiveAlert: 'icon_pro_aiinsight_2x',
  },
}

/** Benefit icons on gift cards. For Starter and Pro, `messageGif` replaces `gifStrategy`. */
const giftCardIcons: Record<Exclude<Grade, 'entry'>, Icons> = {
  basic: {
    storageStrategy: 'Icon_Basic_CloudStorage_2x',
    deviceShareStrategy: 'Icon_Basic_DeviceSharing_2x',
    gifStrategy: 'Icon_Basic_MessageGif_2x',
    bigPicPush: 'Icon_Basic_AlarmMessagePic_2x',
    alarmPicture: 'Icon_Basic_AlarmMessagePic_2x',
    humanAlarmStrategy: 'Icon_Basic_PersonCarPetAlarm_2x',
    localRecordDownload: 'Icon_Basic_SDcard_2x',
    happyDay: 'Icon_Basic_HappyDay_2x',
    securityReportStrategy: 'Icon_Basic_SecurityReport_2x',
  },
  plus: {
    storageStrategy: 'Icon_Plus_CloudStorage_2x',
    deviceShareStrategy: 'Icon_Plus_DeviceSharing_2x',
    gifStrategy: 'Icon_Plus_MessageGif_2x',
    bigPicPush: 'Icon_Plus_AlarmMessagePic_2x',
    alarmPicture: 'Icon_Plus_AlarmMessagePic_2x',
    humanAlarmStrategy: 'Icon_Plus_PersonCarPetAlarm_2x',
    localRecordDownload: 'Icon_Plus_SDcard_2x',
    happyDay: 'Icon_Plus_HappyDay_2x',
    securityReportStrategy: 'Icon_Plus_SecurityReport_2x',
  },
  starter: {
    storageStrategy: 'Icon_Starter_CloudStorage_2x',
    deviceShareStrategy: 'Icon_Starter_DeviceSharing_2x',
    messageGif: 'Icon_Starter_MessageGif_2x',
    bigPicPush: 'Icon_Starter_AlarmMessagePic_2x',
    alarmPicture: 'Icon_Starter_AlarmMessagePic_2x',
    humanAlarmStrategy: 'Icon_Starter_PersonCarPetAlarm_2x',
    localRecordDownload: 'Icon_Starter_SDcard_2x',
    happyDay: 'Icon_Starter_HappyDay_2x',
    securityReportStrategy: 'Icon_Starter_SecurityReport_2x',
  },
  pro: {
    storageStrategy: 'Icon_Pro_cloudStorage_2x',
    deviceShareStrategy: 'icon_pro_devicesharing_2x',
    messageGif: 'icon_pro_messagegif_2x',
    bigPicPush: 'icon_pro_slarmmessagepic_2x',
    alarmPicture: 'icon_pro_slarmmessagepic_2x',
    humanAlarmStrategy: 'icon_pro_ai_2x',
    localRecordDownload: 'Icon_Pro_SDCard_2x',
    happyDay: 'icon_pro_happyday_2x',
    securityReportStrategy: 'icon_pro_securityreport_2x',
    inspectionStrategy: 'Icon_Pro_inspection_2x',
    continuousCloudStorage: 'icon_pro_24hcloudstorage_2x',
    DescriptiveAlert: 'icon_pro_aiinsight_2x',
  },
}

/** Returns the icon of a benefit in the style of a grade. */
export const getBenefitIcon = (grade: string, benefit = ''): RemoteImageSource | undefined =>
  findIcon(findByGrade(planIcons, grade), benefit)

/** Returns the icon of a benefit on a gift card. Grades without gift card icons of their own use those of Basic. */
export const getGiftCardIcon = (grade: string, benefit: string): RemoteImageSource | undefined =>
  findIcon(findByGrade(giftCardIcons, grade) ?? giftCardIcons.basic, benefit)

function findIcon(icons: Icons | undefined, benefit: string): RemoteImageSource | undefined {
  const file = icons && Object.hasOwn(icons, benefit) ? icons[benefit] : undefined
  return file === undefined ? undefined : getImageByFileName(file)
}
