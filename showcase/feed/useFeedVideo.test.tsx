import {renderHook} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {useFeedVideo} from './useFeedVideo'

// During a rotation or a window resize, the height may change again before the video has resumed. The next player then
// starts with the state that was reported so far.
test.each([
  ['plays', {isPaused: false}],
  ['stays paused', {isPaused: true}],
])('from the first render on, reports that a resumed video %s', (_case, {isPaused}) => {
  const onPlaybackChange = vi.fn()
  renderHook(() =>
    useFeedVideo({
      isCurrent: true,
      isSuspended: false,
      isMuted: true,
      startAt: 20,
      isPaused,
      onPlaybackChange,
      onEnd() {},
    }),
  )
  expect(onPlaybackChange).toHaveBeenCalledWith(expect.objectContaining({playing: !isPaused, position: 20}))
  expect(onPlaybackChange).not.toHaveBeenCalledWith(expect.objectContaining({playing: isPaused}))
})
