import type {Goods} from '../core/goods/types'
import {sameGrade} from '../core/grades/grades'
import type {DataCacheState, GradeRights} from '../core/models/dataCache'
import {records} from '../core/records/fields'

/** Flags for benefits that at least one grade on sale includes, with the server's name for each in lower case. */
const rightsFlags = {
  hasDescriptiveAlert: 'descriptivealert',
  hasVideoSearch: 'descriptivealert',
  hasSecurityAlerts: 'descriptivealert',
  hasMessagePushFilter: 'messagepushfilter',
  hasDailyQuickLook: 'dailyquicklook',
  hasShapeDetection: 'shapedetection',
  hasStorageStrategy: 'storagestrategy',
  hasDeviceShareStrategy: 'devicesharestrategy',
  hasSecurityReportStrategy: 'securityreportstrategy',
  hasInspectionStrategy: 'inspectionstrategy',
  hasContinuousCloudStorageRight: 'continuouscloudstorage',
  hasSDCardDownloadStrategy: 'localrecorddownload',
} satisfies Partial<Record<keyof DataCacheState, string>>

const typesOf = ({attrList}: GradeRights) => records(attrList).map(({rightsType}) => String(rightsType))
const levelOf = ({level}: GradeRights) => String(level ?? '').toLowerCase()

/** Derives flags for the screens from the benefits in the user's country and the offers on sale, as far as known. */
export function catalogueFacts(rights?: GradeRights[], goods?: Goods[]): Partial<DataCacheState> {
  return {
    ...(rights && {
      isSupportEntryEquity: rights.some(({level}) => level === 'Entry'),
      isSupportProEquity: rights.some(({level}) => level === 'Pro'),
      supportDescriptiveAlertLevels: rights.filter(right => typesOf(right).includes('DescriptiveAlert')).map(levelOf),
      hasAIRight: rights.some(right => typesOf(right).includes('humanAlarmStrategy')),
    }),
    ...(goods && {
      isSupportEntryGoods: goods.some(({grade}) => grade === 'Entry'),
      isSupportProGoods: goods.some(({grade}) => grade === 'Pro'),
      ...(goods.length && {limitMaxChannelNum: Math.max(...goods.map(offer => offer.allowDeviceNumber))}),
    }),
    ...(rights && goods && soldFacts(rights, goods)),
  }
}

function soldFacts(rights: GradeRights[], goods: Goods[]): Partial<DataCacheState> {
  const sold = rights.filter(({level}) => goods.some(({grade}) => sameGrade(grade, level)))
  const given = new Set(sold.flatMap(typesOf).map(type => type.toLowerCase()))
  const flags = Object.entries(rightsFlags).map(([flag, type]) => [flag, given.has(type)])
  return {...Object.fromEntries(flags), LevelListHasGoods: [...new Set(sold.map(levelOf))]}
}
