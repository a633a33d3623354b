import type {PictureSource} from '@app/runtime/remotePictures'
import {pictureFile} from '../pictures/pictures'
import {type Grade, ofGrade} from './grades'

type Icons = Record<string, string>

const drawnForAll = [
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
const ofEach = (grade: string): Icons =>
  Object.fromEntries(drawnForAll.map(benefit => [benefit, `${grade}EquityIcon_${benefit}`]))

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
const ofGifts = (grade: string): Icons => ({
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
const renamed = ({gifStrategy = '', ...icons}: Icons): Icons => ({...icons, messageGif: gifStrategy})

/** Benefit icons by grade. Not every grade has an icon for each benefit. */
const ofPlans: Record<Exclude<Grade, 'starter'>, Icons> = {
  basic: ofEach('basic'),
  plus: ofEach('plus'),
  entry: ofEach('entry'),
  pro,
}
const onCards: Record<Exclude<Grade, 'entry'>, Icons> = {
  basic: ofGifts('Basic'),
  plus: ofGifts('Plus'),
  starter: renamed(ofGifts('Starter')),
  pro: renamed(pro),
}

const iconOf = (icons: Icons = {}, benefit: string): PictureSource | undefined =>
  Object.hasOwn(icons, benefit) ? pictureFile(`${icons[benefit]}`) : undefined

/** Returns the icon of a benefit in the style of a grade. */
export const benefitIcon = (grade: string, benefit = ''): PictureSource | undefined =>
  iconOf(ofGrade(ofPlans, grade), benefit)

/** Returns the icon of a benefit on a gift card. Unknown grades use the icons of Basic. */
export const giftIcon = (grade: string, benefit: string): PictureSource | undefined =>
  iconOf(ofGrade(onCards, grade) ?? onCards.basic, benefit)
