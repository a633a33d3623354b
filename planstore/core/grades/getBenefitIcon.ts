import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {getImageByFileName} from '../images/getImage'
import {findByGrade, type Grade} from './grades'

type Icons = Record<string, string>

const benefitsWithIcons = [
  'storageStrategy',
  'deviceShareStrategy',
  'gifStrategy',
  'bigPicPush',
  'humanAlarmStrategy',
  'localRecordDownload',
  'happyDay',
  'securityReportStrategy',
  'alarmPicture',
  'inspection',
]
const buildGradeIcons = (grade: string): Icons =>
  Object.fromEntries(benefitsWithIcons.map(benefit => [benefit, `${grade}EquityIcon_${benefit}`]))

const pro: Icons = {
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
}

/** Returns the benefit icons for plans on gift cards. Only Pro uses its normal icons there. */
const buildGiftCardIcons = (grade: string): Icons => ({
  storageStrategy: `Icon_${grade}_CloudStorage_2x`,
  deviceShareStrategy: `Icon_${grade}_DeviceSharing_2x`,
  gifStrategy: `Icon_${grade}_MessageGif_2x`,
  bigPicPush: `Icon_${grade}_AlarmMessagePic_2x`,
  alarmPicture: `Icon_${grade}_AlarmMessagePic_2x`,
  humanAlarmStrategy: `Icon_${grade}_PersonCarPetAlarm_2x`,
  localRecordDownload: `Icon_${grade}_SDcard_2x`,
  happyDay: `Icon_${grade}_HappyDay_2x`,
  securityReportStrategy: `Icon_${grade}_SecurityReport_2x`,
})
/** Renames a benefit that gift cards of some grades call `messageGif`. */
const renameGifBenefit = ({gifStrategy = '', ...icons}: Icons): Icons => ({...icons, messageGif: gifStrategy})

/** Benefit icons by grade. Not every grade has an icon for each benefit. */
const planIcons: Record<Exclude<Grade, 'starter'>, Icons> = {
  basic: buildGradeIcons('basic'),
  plus: buildGradeIcons('plus'),
  entry: buildGradeIcons('entry'),
  pro,
}
const giftCardIcons: Record<Exclude<Grade, 'entry'>, Icons> = {
  basic: buildGiftCardIcons('Basic'),
  plus: buildGiftCardIcons('Plus'),
  starter: renameGifBenefit(buildGiftCardIcons('Starter')),
  pro: renameGifBenefit(pro),
}

const getIcon = (icons: Icons = {}, benefit: string): RemoteImageSource | undefined =>
  Object.hasOwn(icons, benefit) ? getImageByFileName(`${icons[benefit]}`) : undefined

/** Returns the icon of a benefit in the style of a grade. */
export const getBenefitIcon = (grade: string, benefit = ''): RemoteImageSource | undefined =>
  getIcon(findByGrade(planIcons, grade), benefit)

/** Returns the icon of a benefit on a gift card. Grades without gift card icons of their own use those of Basic. */
export const getGiftCardIcon = (grade: string, benefit: string): RemoteImageSource | undefined =>
  getIcon(findByGrade(giftCardIcons, grade) ?? giftCardIcons.basic, benefit)
