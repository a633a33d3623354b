import {render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LikeIcon} from './LikeIcon'

vi.mock('@app/ui/Animation', () => ({Animation: () => 'animation'}))

const notLiked = <LikeIcon liked={false} size={40} color="#FFFFFF" />
const liked = <LikeIcon liked size={40} color="#FFFFFF" />

test('animates a new like', () => {
  const {rerender} = render(notLiked)
  rerender(liked)
  expect(screen.queryByText('animation')).not.toBeNull()
})

test("doesn't animate a like that was there from the start", () => {
  const {rerender} = render(liked)
  rerender(liked)
  expect(screen.queryByText('animation')).toBeNull()
})

test('animates a like that the user has removed and added again', () => {
  const {rerender} = render(liked)
  rerender(notLiked)
  rerender(liked)
  expect(screen.queryByText('animation')).not.toBeNull()
})
