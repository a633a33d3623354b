import {render, screen} from '@testing-library/react'
import {Image} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {RatioImage} from './RatioImage'

const photo = {source: {uri: 'photo.png'}, 'aria-label': 'Photo'}

beforeEach(() => {
  vi.spyOn(Image, 'getSize').mockImplementation((_uri, onSize) => {
    onSize?.(750, 300)
  })
})

test.each([
  ['the given width', {referenceWidth: 375}],
  ['the given height', {referenceHeight: 150}],
  ['the width if both are given', {referenceWidth: 375, referenceHeight: 1}],
])('scales an image to %s, and keeps its aspect ratio', (_case, size) => {
  render(<RatioImage {...photo} {...size} />)
  expect(screen.getByLabelText('Photo').style).toMatchObject({width: '375px', height: '150px'})
})

test('shows nothing without a width or a height', () => {
  render(<RatioImage {...photo} />)
  expect(screen.queryByLabelText('Photo')).toBeNull()
})
