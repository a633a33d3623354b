import type {PictureSource} from '@app/runtime/remotePictures'
import {pictureFile} from './pictures'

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

const ofPro: Record<string, string> = {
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

/** The icon of a benefit in the look of a grade; not every grade has one for each. */
export function benefitIcon(grade: string, benefit = ''): PictureSource | undefined {
  const level = grade.toLowerCase()
  if (level === 'pro') return Object.hasOwn(ofPro, benefit) ? pictureFile(`${ofPro[benefit]}`) : undefined
  const isDrawn = ['basic', 'plus', 'entry'].includes(level) && drawnForAll.includes(benefit)
  return isDrawn ? pictureFile(`${level}EquityIcon_${benefit}`) : undefined
}
