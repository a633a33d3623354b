import {closePage, showPage} from '@app/ui/pages'
import {expect, test} from 'vitest'
import {isCovered, showLoading, withLoading} from './loading'

test('covers only the screen on which the loading started', async () => {
  const [below, above] = [Symbol('below'), Symbol('above')]
  showPage(below, true)
  const hide = showLoading()
  const alsoHide = showLoading()
  // On the first screen, loading can start before the navigator is ready to name the screen.
  expect(isCovered(below, undefined)).toBe(true)
  expect([isCovered(below, 'hub'), isCovered(below, 'plan'), isCovered(above, 'hub')]).toEqual([true, false, false])
  hide()
  hide()
  expect(isCovered(below, 'hub')).toBe(true)
  alsoHide()
  expect(isCovered(below, 'hub')).toBe(false)

  showPage(below, false)
  showPage(above, true)
  const lost = withLoading(Promise.reject(new Error('lost')))
  void withLoading(new Promise(() => {}))
  await expect(lost).rejects.toThrow('lost')
  expect([isCovered(above, 'plan'), isCovered(below, 'hub')]).toEqual([true, false])
  closePage(above)
  showPage(below, true)
  expect(isCovered(below, 'hub')).toBe(false)
  closePage(below)
})
