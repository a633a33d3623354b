import {removeContainer, setContainerInFront} from '@app/ui/containers'
import {expect, onTestFinished, test} from 'vitest'
import {hasLoadingOverlay, showLoading, withLoading} from './loading'

/** Opens a container in front of all others. */
function openContainer() {
  const container = Symbol('container')
  setContainerInFront(container, true)
  onTestFinished(() => removeContainer(container))
  return container
}

test('covers only the screen on which the loading started', () => {
  const container = openContainer()
  showLoading()
  // The first screen that asks after `showLoading` counts as the one where the loading started.
  expect(hasLoadingOverlay(container, 'hub')).toBe(true)
  expect(hasLoadingOverlay(container, 'plan')).toBe(false)
})

test('covers only the container in which the loading started', () => {
  const below = openContainer()
  const above = openContainer()
  showLoading()
  expect(hasLoadingOverlay(above, 'hub')).toBe(true)
  expect(hasLoadingOverlay(below, 'hub')).toBe(false)
})

test('covers the first screen if the loading started before the navigator was ready', () => {
  const container = openContainer()
  showLoading()
  expect(hasLoadingOverlay(container, undefined)).toBe(true)
  expect(hasLoadingOverlay(container, 'hub')).toBe(true)
})

test('covers the screen until the last of several loadings has ended', () => {
  const container = openContainer()
  const hideFirst = showLoading()
  const hideSecond = showLoading()
  hideFirst()
  // Hiding an overlay twice must not hide the other one.
  hideFirst()
  expect(hasLoadingOverlay(container, 'hub')).toBe(true)
  hideSecond()
  expect(hasLoadingOverlay(container, 'hub')).toBe(false)
})

test('uncovers the screen if the work fails', async () => {
  const container = openContainer()
  const work = withLoading(Promise.reject(new Error('lost')))
  expect(hasLoadingOverlay(container, 'hub')).toBe(true)
  await expect(work).rejects.toThrow('lost')
  expect(hasLoadingOverlay(container, 'hub')).toBe(false)
})

test("doesn't cover the container below after the loading one has closed", () => {
  const below = openContainer()
  const above = openContainer()
  showLoading()
  removeContainer(above)
  expect(hasLoadingOverlay(below, 'hub')).toBe(false)
})
