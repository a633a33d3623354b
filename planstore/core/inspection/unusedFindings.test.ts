import {expect, test} from 'vitest'
import {formatDeviceDetections, formatSolution, solutionFor, stateKey} from './unusedFindings'
import {getTestingItems} from './unusedTestingItems'

test('drops findings of unknown types', () => {
  const finding = (category: string, type: string) => ({category, type})
  const device = [finding('device', 'networkStatus')]
  const picture = [finding('picture', 'clarity'), finding('picture', 'videoLoss')]
  const unknown = [finding('device', 'mood'), finding('garden', 'storage'), null]
  expect(formatDeviceDetections([...picture, ...unknown, ...device])).toEqual({device, picture})
  expect(formatDeviceDetections('none')).toBe('none')
})

test('replaces all placeholders in the solutions', () => {
  for (const item of Object.values(getTestingItems(true))) {
    for (const state of [0, 1, 2, 3]) {
      const solution = solutionFor(item, state)
      expect(solution ? formatSolution(solution) : '').not.toMatch(/[{}]|undefined/)
    }
  }
  const {storage} = getTestingItems(false)
  expect(storage && stateKey(storage, 1)).toBe('inspection.storage.resolved')
})
