import {parseFlag, parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import type {PopupTimes} from '../../core/promotionStorage'

/** Benefit upgrade that is available for a camera, with the content of its sheet. */
export interface BenefitUpgradeInfo {
  configId: string
  /** How often the sheet may open automatically. */
  times: PopupTimes
  title: string
  text: string
  benefitDescription: string
  safetyNote: string
  backgroundImage: string
  benefitImage: string
}

/** Parses the server's response. Returns undefined if no upgrade is available. */
export function parseBenefitUpgrade(raw: unknown): BenefitUpgradeInfo | undefined {
  const info = toRecord(raw) ?? {}
  if (!parseFlag(info.popup)) return undefined
  const getContent = (field: string) => parseString(toRecord(info[field])?.content)
  return {
    configId: parseString(info.popConfigId),
    times: parseInterval(info),
    title: getContent('popTitle'),
    text: getContent('popText'),
    benefitDescription: getContent('popRightDesc'),
    safetyNote: getContent('popSafetyDesc'),
    backgroundImage: getContent('popBackPicUrl'),
    benefitImage: getContent('popRightPicUrl'),
  }
}

/** Parses the interval between two automatic openings. Fields that are missing here keep their stored values. */
function parseInterval({popIntervalTimeUnit, popIntervalTime}: Record<string, unknown>): PopupTimes {
  const times: PopupTimes = {}
  if (typeof popIntervalTimeUnit === 'string') times.popIntervalTimeUnit = popIntervalTimeUnit
  const interval = parseNumber(popIntervalTime)
  if (interval !== undefined) times.popIntervalTime = interval
  return times
}
