import {closePage, showPage} from '@app/ui/pages'
import {expect, test} from 'vitest'
import {isCovered, showLoading, withLoading} from './loading'

test('a cover lies over the screen on which it was begun, and over no other', async () => {
  const [below, above] = [Symbol('below'), Symbol('above')]
  showPage(below, true)
  const hide = showLoading()
  const alsoHide = showLoading()
  // The first screen begins before its stack can name it.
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
