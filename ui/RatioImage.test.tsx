import {render} from '@testing-library/react'
import {Image} from 'react-native'
import {expect, test, vi} from 'vitest'
import {RatioImage} from './RatioImage'

test('keeps the aspect ratio of an image at a given width, or else at a given height', () => {
  vi.spyOn(Image, 'getSize').mockImplementation((_uri, tell) => void tell?.(750, 300))
  const sizeOf = (sides: object) => {
    const picture = render(<RatioImage source={{uri: 'a.png'}} {...sides} />).container.firstElementChild
    return picture && [(picture as HTMLElement).style.width, (picture as HTMLElement).style.height]
  }
  expect(sizeOf({referenceWidth: 375, referenceHeight: 1})).toEqual(['375px', '150px'])
  expect(sizeOf({referenceHeight: 150})).toEqual(['375px', '150px'])
  expect(sizeOf({})).toBeNull()
})
