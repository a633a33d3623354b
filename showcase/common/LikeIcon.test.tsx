import {render} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LikeIcon} from './LikeIcon'

vi.mock('@app/ui/Animation', () => ({Animation: () => 'beats'}))

test('animates a new like, but not one that was there on mount', () => {
  const heart = (liked: boolean) => <LikeIcon liked={liked} size={40} color="#FFFFFF" />
  const {container, rerender} = render(heart(true))
  const seen = [true, false, true].map(liked => {
    rerender(heart(liked))
    return container.textContent
  })
  expect(seen).toEqual(['', '', 'beats'])
})
