import {isMainland} from '@app/runtime/edition/edition'
import {parseRecords} from '../records/fields'
import {businessText} from '../texts/businessText'
import {getTestingItems, type Solution, type TestingItem} from './unusedTestingItems'

const knownTypes = Object.keys(getTestingItems(false))

/**
 * Groups the findings of an inspection into those about the camera and those about its image, dropping unknown types.
 * Returns anything but a list unchanged.
 */
export function formatDeviceDetections(list: unknown): unknown {
  if (!Array.isArray(list)) return list
  const findings = parseRecords(list).filter(({type}) => knownTypes.includes(String(type)))
  const filterByCategory = (category: string) => findings.filter(finding => finding.category === category)
  return {device: filterByCategory('device'), picture: filterByCategory('picture')}
}

/** Returns the translation key for an item's state in this edition. */
export function stateKey({states, mainlandStates}: TestingItem, state: number): string {
  const mainlandKey = isMainland() ? mainlandStates?.[state] : undefined
  return mainlandKey ?? states[state] ?? ''
}

/** Returns the solution for an item's state in this edition, or undefined if there is none. */
export function solutionFor({solutions}: TestingItem, state: number): Solution | undefined {
  const solution = solutions[state]
  return isMainland() ? solution?.mainland : solution?.oversea
}

/** Converts a solution to Markdown in the app's language. */
export function formatSolution({lines}: Solution): string {
  const param0 = businessText('application_name_cn')
  const translateKeys = (line: string) => line.replace(/\{(.+?)\}/g, (_placeholder, key) => businessText(key, {param0}))
  return lines.map(line => `\n${translateKeys(line)}`).join('')
}
