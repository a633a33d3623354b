import {beforeEach, expect, test, vi} from 'vitest'
import {createStage} from './createStage'

const onShown = vi.fn()
const setUp = () => {
  const stage = createStage({onShown, gap: 50})
  for (const [id, top] of [
    [1, 0],
    [2, 500],
    [3, 3000],
  ] as const)
    stage.measuredCard({id, top, height: 400})
  stage.scrolled(0, 800)
  return stage
}
beforeEach(() => {
  onShown.mockClear()
  vi.stubGlobal('requestAnimationFrame', () => 0)
})

test('a film plays only while somebody sees the page, and is told of once', () => {
  const stage = setUp()
  expect([1, 2, 3].map(stage.roleOf)).toEqual(['near', 'near', 'far'])
  stage.open()
  expect(stage.roleOf(1)).toBe('active')
  stage.scrolled(400, 800)
  expect([1, 2].map(stage.roleOf)).toEqual(['near', 'active'])
  stage.close()
  stage.scrolled(0, 800)
  expect(stage.roleOf(1)).toBe('near')
  stage.open()
  expect(onShown.mock.calls).toEqual([[1], [2]])
})

test("what another screen hands back reaches the product's card, even one that comes later", () => {
  const stage = setUp()
  const [first, later] = [vi.fn(), vi.fn()]
  stage.enter(1, first)
  stage.hand({productId: '1', currentTime: 20})
  stage.hand({productId: '2', currentTime: 30})
  stage.enter(2, later)
  stage.enter(2, later)
  expect(first.mock.calls).toEqual([[{productId: '1', currentTime: 20}]])
  expect(later.mock.calls).toEqual([[{productId: '2', currentTime: 30}]])
})
