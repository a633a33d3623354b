import {parseString} from '@app/runtime/parse/fields'
import {parseRecords} from '../../core/records/fields'

export interface BenefitComparisonRow {
  type: string
  /** Name of the benefit in the current plan, undefined if the plan doesn't include it. */
  current?: string | undefined
  picked?: string | undefined
}

/** Merges the benefits of both plans into one row per type, starting with those of the current plan. */
export function buildBenefitComparison(currentRights: unknown, newRights: unknown): BenefitComparisonRow[] {
  const [current, picked] = [getBenefitNames(currentRights), getBenefitNames(newRights)]
  const types = new Set([...current.keys(), ...picked.keys()])
  return [...types].map(type => ({type, current: current.get(type), picked: picked.get(type)}))
}

function getBenefitNames(rights: unknown): Map<string, string> {
  const names = new Map<string, string>()
  for (const {rightsType, rightsName} of parseRecords(rights)) {
    const type = parseString(rightsType)
    if (type && !names.has(type)) names.set(type, parseString(rightsName))
  }
  return names
}
