import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {expect, test} from 'vitest'
import {formatDeviceDetections, formatSolution, solutionFor, stateKey} from './unusedFindings'
import {getTestingItems} from './unusedTestingItems'

const offline = {category: 'device', type: 'networkStatus'}
const blurred = {category: 'picture', type: 'clarity'}
const noImage = {category: 'picture', type: 'videoLoss'}

test('separates findings about the camera from those about its image', () => {
  expect(formatDeviceDetections([blurred, offline, noImage])).toEqual({device: [offline], picture: [blurred, noImage]})
})

test('drops findings of unknown types and categories', () => {
  const findings = [{category: 'device', type: 'mood'}, {category: 'garden', type: 'storage'}, null, offline]
  expect(formatDeviceDetections(findings)).toEqual({device: [offline], picture: []})
})

test('returns anything but a list unchanged', () => {
  expect(formatDeviceDetections('none')).toBe('none')
})

test.each(['mainland', 'oversea'] as const)('leaves no placeholders in the solutions of the %s edition', region => {
  setEdition({region})
  const withCloudLinks = true
  const items = Object.values(getTestingItems(withCloudLinks))
  // State 0 means that there is no problem to solve.
  const solutions = items.flatMap(item => [1, 2, 3].map(state => solutionFor(item, state)))
  const texts = solutions.filter(solution => solution !== undefined).map(formatSolution)
  // The solutions have steps, which start with this Markdown heading.
  expect(texts.join()).toContain('##')
  expect(texts.join()).not.toMatch(/[{}]|undefined/)
})

test.each([
  ['mainland', 'inspection.device.storage.discover'],
  ['oversea', 'inspection.storage.resolved'],
] as const)('names a missing memory card in the %s edition by %s', (region, expected) => {
  setEdition({region})
  const NO_STORAGE = 1
  const withCloudLinks = false
  const {storage} = getTestingItems(withCloudLinks)
  expect(storage && stateKey(storage, NO_STORAGE)).toBe(expected)
})

test('translates the placeholders in a solution', async () => {
  // `formatSolution` also looks up the name of the app, which has no translation.
  await initI18n({tables: planStoreTables, reportMissing: false}, 'en-US')
  expect(formatSolution({imgUrl: '', lines: ['## {cloud_free_upgrade_button}']})).toBe('\n## Free upgrade')
})
