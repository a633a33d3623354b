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

// On Android, a video only stops the user's music if it has sound when it starts.
test.each([
  ['the first video starts with sound', {isCurrent: true}, ['playing']],
  ['the next video is unmuted before it starts', {isCurrent: false}, ['paused, muted', 'paused', 'playing']],
])('%s', (_case, initialProps, expectedStates) => {
  const states = new Set<string>()
  const {rerender} = renderHook(
    ({isCurrent}) => {
      const {video} = useFeedVideo({
        isCurrent,
        isSuspended: false,
        isMuted: false,
        startAt: 0,
        wasPaused: false,
        onPlaybackChange() {},
        onEnd() {},
      })
      states.add((video.paused ? 'paused' : 'playing') + (video.muted ? ', muted' : ''))
    },
    {initialProps},
  )
  rerender({isCurrent: true})
  expect([...states]).toEqual(expectedStates)
})
