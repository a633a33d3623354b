import type {PictureSource} from '@app/runtime/remotePictures'
import {pictureFile} from '../../core/pictures'

type Icons = Record<string, string>

const plus: Icons = {
  storageStrategy: 'Icon_Plus_CloudStorage_2x',
  deviceShareStrategy: 'Icon_Plus_DeviceSharing_2x',
  gifStrategy: 'Icon_Plus_MessageGif_2x',
  bigPicPush: 'Icon_Plus_AlarmMessagePic_2x',
  alarmPicture: 'Icon_Plus_AlarmMessagePic_2x',
  humanAlarmStrategy: 'Icon_Plus_PersonCarPetAlarm_2x',
  localRecordDownload: 'Icon_Plus_SDcard_2x',
  happyDay: 'Icon_Plus_HappyDay_2x',
  securityReportStrategy: 'Icon_Plus_SecurityReport_2x',
}
const named = (grade: string): Icons =>
  Object.fromEntries(Object.entries(plus).map(([right, file]) => [right, file.replace('Plus', grade)]))
const {gifStrategy, ...starter} = named('Starter')

const iconsByGrade: Record<string, Icons> = {
  plus,
  basic: named('Basic'),
  starter: {...starter, messageGif: `${gifStrategy}`},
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

/** The icon of what a card's plan gives, in the look of its grade; not every grade has one for each. */
export function giftIcon(grade: string, right: string): PictureSource | undefined {
  const icons = (Object.hasOwn(iconsByGrade, grade) && iconsByGrade[grade]) || iconsByGrade.basic
  return icons && Object.hasOwn(icons, right) ? pictureFile(`${icons[right]}`) : undefined
}
