import {render, screen} from '@testing-library/react'
import type {ReactElement} from 'react'
import {Image} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {LImage} from '../lkit/LImage'
import {Image as KitImage} from './Image'

/** Twice as wide as high. */
const wide = {uri: 'wide.png'}
/** Twice as high as wide. */
const tall = {uri: 'tall.png'}
/** Never measured. */
const missing = {uri: 'missing.png'}

beforeEach(() => {
  vi.spyOn(Image, 'getSize').mockImplementation((uri, onSize) => {
    if (uri === wide.uri) onSize?.(200, 100)
    if (uri === tall.uri) onSize?.(100, 200)
  })
})

/** Renders the images one after the other in the same place, and returns the height of the last one. */
function getLastHeight(...images: [ReactElement, ...ReactElement[]]): string {
  const [first, ...others] = images
  const {rerender} = render(first)
  for (const image of others) rerender(image)
  return screen.getByLabelText('Photo').style.height
}

const photo = {autoHeight: true, 'aria-label': 'Photo'}

test('has no height until the image is measured', () => {
  expect(getLastHeight(<LImage {...photo} source={missing} style={{width: 60}} />)).toBe('0px')
})

test('follows a new source', () => {
  const height = getLastHeight(
    <LImage {...photo} source={wide} style={{width: 60}} />,
    <LImage {...photo} source={tall} style={{width: 60}} />,
  )
  expect(height).toBe('120px')
})

test('follows a new width', () => {
  const height = getLastHeight(
    <LImage {...photo} source={wide} style={{width: 60}} />,
    <LImage {...photo} source={wide} style={{width: 90}} />,
  )
  expect(height).toBe('45px')
})

test("keeps the previous height if a new source can't be measured", () => {
  const height = getLastHeight(
    <LImage {...photo} source={wide} style={{width: 60}} />,
    <LImage {...photo} source={missing} style={{width: 60}} />,
  )
  expect(height).toBe('30px')
})

test("when its width changes, retries an image that couldn't be measured before", () => {
  vi.mocked(Image.getSize).mockImplementationOnce(() => {})
  const height = getLastHeight(
    <LImage {...photo} source={wide} style={{width: 60}} />,
    <LImage {...photo} source={wide} style={{width: 90}} />,
  )
  expect(height).toBe('45px')
})

test('prefers a height in `style`', () => {
  expect(getLastHeight(<LImage {...photo} source={wide} style={{width: 60, height: 10}} />)).toBe('10px')
})

test('the image of the scene and agent kits calculates its height only once, unlike `LImage`', () => {
  const height = getLastHeight(
    <KitImage {...photo} source={wide} style={{width: 60}} />,
    <KitImage {...photo} source={tall} style={{width: 90}} />,
  )
  expect(height).toBe('30px')
})
