import type {VideoHandle} from '@app/ui/Video'
import {act, renderHook} from '@testing-library/react'
import type {RefObject} from 'react'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {type PlayerState, pagePlayerConfig} from './createPlayerReducer'
import {useVideoPlayer} from './useVideoPlayer'

/** Duration of the video in seconds. */
const DURATION = 60

beforeEach(() => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
})

/** Shows a video on a product screen. `seek` stands in for the native player. */
function showVideo(initialState?: Partial<PlayerState>) {
  const {result} = renderHook(() => useVideoPlayer(pagePlayerConfig, {initialState}))
  const seek = vi.fn<VideoHandle['seek']>()
  const playerRef = result.current.video.ref as RefObject<VideoHandle>
  playerRef.current = {seek}
  return {result, seek}
}

test('seeks to a position from another screen once the video has loaded', () => {
  const {result, seek} = showVideo()
  act(() => result.current.takeOver({start: 42}))
  expect(seek).not.toHaveBeenCalled()
  act(() => result.current.video.onLoad?.(DURATION, {width: 16, height: 9}))
  expect(seek).toHaveBeenCalledExactlyOnceWith(42)
})

test('rewinds a video shortly after its end', () => {
  const {result, seek} = showVideo({playing: true, duration: DURATION})
  act(() => result.current.video.onEnd?.())
  expect(seek).not.toHaveBeenCalled()
  act(() => void vi.advanceTimersByTime(100))
  expect(seek).toHaveBeenCalledExactlyOnceWith(0)
})

test('ignores outdated progress events for half a second after a drag on the seek bar', () => {
  const {result} = showVideo({playing: true, duration: DURATION})
  act(() => result.current.seekBar.onSlide(0.5))
  act(() => result.current.seekBar.onRelease(0.5))
  act(() => void vi.advanceTimersByTime(499))
  act(() => result.current.video.onProgress?.(3))
  expect(result.current.player.position).toBe(DURATION / 2)
  act(() => void vi.advanceTimersByTime(1))
  act(() => result.current.video.onProgress?.(3))
  expect(result.current.player.position).toBe(3)
})

test.each([
  ['pauses a video with sound', {muted: false, isPlaying: false}],
  ['lets a muted video play on', {muted: true, isPlaying: true}],
])('%s when headphones are unplugged', (_rule, {muted, isPlaying}) => {
  const {result} = showVideo({playing: true, muted})
  act(() => result.current.video.onAudioBecomingNoisy?.())
  expect(result.current.player.playing).toBe(isPlaying)
})
