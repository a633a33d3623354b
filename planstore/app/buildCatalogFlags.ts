import type {Goods} from '../core/goods/types'
import {isSameGrade} from '../core/grades/grades'
import type {DataCacheState} from '../core/models/dataCache'
import {type GradeBenefits, getGradesWithAlerts} from '../core/records/parseBenefits'

/**
 * Flags for benefits, with the server's name for each benefit in lower case. A flag is set if at least one grade on
 * sale includes the benefit.
 */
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

const getBenefitTypes = ({attrList}: GradeBenefits) => attrList.map(({rightsType}) => rightsType)

/**
 * Derives flags for the screens from the benefits and offers in the user's country. Leaves out flags whose data is
 * missing.
 */
export function buildCatalogFlags(rights?: GradeBenefits[], goods?: Goods[]): Partial<DataCacheState> {
  return {
    ...(rights && {
      isSupportEntryEquity: rights.some(({level}) => level === 'Entry'),
      isSupportProEquity: rights.some(({level}) => level === 'Pro'),
      supportDescriptiveAlertLevels: getGradesWithAlerts(rights),
      hasAIRight: rights.some(right => getBenefitTypes(right).includes('humanAlarmStrategy')),
    }),
    ...(goods && {
      isSupportEntryGoods: goods.some(({grade}) => grade === 'Entry'),
      isSupportProGoods: goods.some(({grade}) => grade === 'Pro'),
      ...(goods.length && {limitMaxChannelNum: Math.max(...goods.map(offer => offer.allowDeviceNumber))}),
    }),
    ...(rights && goods && buildBenefitFlags(rights, goods)),
  }
}

function buildBenefitFlags(rights: GradeBenefits[], goods: Goods[]): Partial<DataCacheState> {
  const sold = rights.filter(({level}) => goods.some(({grade}) => isSameGrade(grade, level)))
  const benefitTypes = new Set(sold.flatMap(getBenefitTypes).map(type => type.toLowerCase()))
  const flags = Object.entries(rightsFlags).map(([flag, type]) => [flag, benefitTypes.has(type)])
  return {...Object.fromEntries(flags), LevelListHasGoods: [...new Set(sold.map(({level}) => level.toLowerCase()))]}
}
