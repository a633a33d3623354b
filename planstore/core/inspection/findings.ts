import {isMainland} from '@app/runtime/edition/edition'
import {records} from '../records/fields'
import {businessText} from '../texts/businessText'
import {type Solution, type TestingItem, testingItems} from './testingItems'

const known = Object.keys(testingItems(false))

/**
 * Groups the findings of an inspection into those about the camera and those about its image, dropping unknown types.
 */
export function formatDeviceDetections(list: unknown): unknown {
  if (!Array.isArray(list)) return list
  const findings = records(list).filter(({type}) => known.includes(String(type)))
  const about = (category: string) => findings.filter(finding => finding.category === category)
  return {device: about('device'), picture: about('picture')}
}

/** Returns the translation key for an item's state in this edition. */
export function stateKey({states}: TestingItem, state: number): string {
  const [onMainland = '', elsewhere = ''] = [states[state] ?? []].flat()
  return isMainland() ? onMainland : elsewhere || onMainland
}

/** Returns the solution for an item's state in this edition, or undefined if there is none. */
export function solutionFor({solutions}: TestingItem, state: number): Solution | undefined {
  const solution = solutions[state]
  if (!solution || 'lines' in solution) return solution
  return isMainland() ? solution.mainland : solution.oversea
}

/** Converts a solution to Markdown in the app's language. */
export function solutionText({lines}: Solution): string {
  const param0 = businessText('application_name_cn')
  return lines.map(line => `\n${line.replace(/\{(.+?)\}/g, (_mark, key) => businessText(key, {param0}))}`).join('')
}
