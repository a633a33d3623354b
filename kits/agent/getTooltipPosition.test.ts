import {expect, test} from 'vitest'
import {getTooltipPosition} from './getTooltipPosition'

const element = {x: 20, y: 400, width: 30, height: 50}
const bubble = {width: 132, height: 34, gap: 8}
const screen = {width: 390, height: 844, rtl: false, statusBarHeight: 0, minTopForBubbleAbove: 133}

test('places the bubble above an element', () => {
  const position = getTooltipPosition(element, bubble, screen)
  expect(position).toMatchObject({above: true, top: 400 - bubble.gap - bubble.height})
})

test('places the bubble below an element near the header', () => {
  const position = getTooltipPosition({...element, y: 100}, bubble, screen)
  expect(position).toMatchObject({above: false, top: 100 + element.height + bubble.gap})
})

test('places the bubble in the middle of the screen if the element fills it', () => {
  const position = getTooltipPosition({...element, y: -95, height: 1035}, bubble, screen)
  expect(position).toMatchObject({above: false, top: screen.height / 2})
})

test('keeps the bubble on the screen next to an element at the edge', () => {
  const {start} = getTooltipPosition({...element, x: 360}, bubble, screen)
  expect(start + bubble.width).toBeLessThan(screen.width)
})

test('measures the position from the right in an RTL layout', () => {
  const elementAtRightEdge = {...element, x: screen.width - element.x - element.width}
  const position = getTooltipPosition(elementAtRightEdge, bubble, {...screen, rtl: true})
  expect(position).toEqual(getTooltipPosition(element, bubble, screen))
})
