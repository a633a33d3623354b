import {renderHook} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {useFeedVideo} from './useFeedVideo'

// During a rotation or a window resize, the height may change again before the video has resumed. The next player then
// starts with the state that was reported so far.
test.each([
  ['plays', {wasPaused: false}],
  ['stays paused', {wasPaused: true}],
])('from the first render on, reports that a resumed video %s', (_case, {wasPaused}) => {
  const onPlaybackChange = vi.fn()
  renderHook(() =>
    useFeedVideo({
      isCurrent: true,
      isSuspended: false,
      isMuted: true,
      startAt: 20,
      wasPaused,
      onPlaybackChange,
      onEnd() {},
    }),
  )
  expect(onPlaybackChange).toHaveBeenCalledWith(expect.objectContaining({playing: !wasPaused, position: 20}))
  expect(onPlaybackChange).not.toHaveBeenCalledWith(expect.objectContaining({playing: wasPaused}))
})
