import type {Goods} from '../core/goods/types'
import {isSameGrade} from '../core/grades/grades'
import type {DataCacheState} from '../core/models/dataCache'
import {type GradeBenefits, getGradesWithAlerts} from '../core/records/parseBenefits'
import {RightsKey} from '../core/records/types'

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
  const flags: Partial<DataCacheState> = {}
  if (rights) {
    flags.isSupportEntryEquity = rights.some(({level}) => level === 'Entry')
    flags.isSupportProEquity = rights.some(({level}) => level === 'Pro')
    flags.supportDescriptiveAlertLevels = getGradesWithAlerts(rights)
    flags.hasAIRight = rights.some(right => getBenefitTypes(right).includes(RightsKey.humanAlarm))
  }
  if (goods) {
    flags.isSupportEntryGoods = goods.some(({grade}) => grade === 'Entry')
    flags.isSupportProGoods = goods.some(({grade}) => grade === 'Pro')
    if (goods.length > 0) flags.limitMaxChannelNum = Math.max(...goods.map(offer => offer.allowDeviceNumber))
  }
  return rights && goods ? {...flags, ...buildBenefitFlags(rights, goods)} : flags
}

function buildBenefitFlags(rights: GradeBenefits[], goods: Goods[]): Partial<DataCacheState> {
  const soldGrades = rights.filter(({level}) => goods.some(({grade}) => isSameGrade(grade, level)))
  const soldBenefits = new Set(soldGrades.flatMap(getBenefitTypes).map(type => type.toLowerCase()))
  const flags = Object.entries(rightsFlags).map(([flag, type]) => [flag, soldBenefits.has(type)])
  const soldLevels = new Set(soldGrades.map(({level}) => level.toLowerCase()))
  return {...Object.fromEntries(flags), LevelListHasGoods: [...soldLevels]}
}
