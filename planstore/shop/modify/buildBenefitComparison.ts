import type {Benefit} from '../../core/records/parseBenefits'

export interface BenefitComparisonRow {
  type: string
  /** Name of the benefit in the current plan, undefined if the plan doesn't include it. */
  current?: string | undefined
  picked?: string | undefined
}

/** Merges the benefits of both plans into one row per type, starting with those of the current plan. */
export function buildBenefitComparison(
  currentBenefits: readonly Benefit[],
  newBenefits: readonly Benefit[],
): BenefitComparisonRow[] {
  const current = getBenefitNames(currentBenefits)
  const picked = getBenefitNames(newBenefits)
  const types = new Set([...current.keys(), ...picked.keys()])
  return [...types].map(type => ({type, current: current.get(type), picked: picked.get(type)}))
}

function getBenefitNames(benefits: readonly Benefit[]): Map<string, string> {
  const names = new Map<string, string>()
  for (const {rightsType, rightsName} of benefits) {
    if (rightsType && !names.has(rightsType)) names.set(rightsType, rightsName)
  }
  return names
}
