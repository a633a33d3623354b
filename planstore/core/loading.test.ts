import {removeContainer, setContainerInFront} from '@app/ui/containers'
import {expect, test} from 'vitest'
import {hasLoadingOverlay, showLoading, withLoading} from './loading'

test('covers only the screen on which the loading started', async () => {
  const [below, above] = [Symbol('below'), Symbol('above')]
  setContainerInFront(below, true)
  const hide = showLoading()
  const alsoHide = showLoading()
  // On the first screen, loading can start before the navigator is ready to name the screen.
  expect(hasLoadingOverlay(below, undefined)).toBe(true)
  expect([hasLoadingOverlay(below, 'hub'), hasLoadingOverlay(below, 'plan'), hasLoadingOverlay(above, 'hub')]).toEqual([
    true,
    false,
    false,
  ])
  hide()
  hide()
  expect(hasLoadingOverlay(below, 'hub')).toBe(true)
  alsoHide()
  expect(hasLoadingOverlay(below, 'hub')).toBe(false)

  setContainerInFront(below, false)
  setContainerInFront(above, true)
  const lost = withLoading(Promise.reject(new Error('lost')))
  void withLoading(new Promise(() => {}))
  await expect(lost).rejects.toThrow('lost')
  expect([hasLoadingOverlay(above, 'plan'), hasLoadingOverlay(below, 'hub')]).toEqual([true, false])
  removeContainer(above)
  setContainerInFront(below, true)
  expect(hasLoadingOverlay(below, 'hub')).toBe(false)
  removeContainer(below)
})
