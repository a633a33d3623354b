import {isMainland} from '@app/runtime/edition/edition'
import {records} from '../records/fields'
import {businessText} from '../texts/businessText'
import {type Solution, type TestingItem, testingItems} from './testingItems'

const known = Object.keys(testingItems(false))

/** The findings of an inspection that can be explained: about the camera itself, and about its picture. */
export function formatDeviceDetections(list: unknown): unknown {
  if (!Array.isArray(list)) return list
  const findings = records(list).filter(({type}) => known.includes(String(type)))
  const about = (category: string) => findings.filter(finding => finding.category === category)
  return {device: about('device'), picture: about('picture')}
}

/** The text key of an item's state in this edition. */
export function stateKey({states}: TestingItem, state: number): string {
  const [onMainland = '', elsewhere = ''] = [states[state] ?? []].flat()
  return isMainland() ? onMainland : elsewhere || onMainland
}

/** What helps against an item's state in this edition; nothing where nobody knows. */
export function solutionFor({solutions}: TestingItem, state: number): Solution | undefined {
  const solution = solutions[state]
  if (!solution || 'lines' in solution) return solution
  return isMainland() ? solution.mainland : solution.oversea
}

/** A solution as Markdown, in the app's language. */
export function solutionText({lines}: Solution): string {
  const param0 = businessText('application_name_cn')
  return lines.map(line => `\n${line.replace(/\{(.+?)\}/g, (_mark, key) => businessText(key, {param0}))}`).join('')
}
