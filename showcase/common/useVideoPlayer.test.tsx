import {act, renderHook} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {pagePlayerConfig} from './createPlayerReducer'
import {useVideoPlayer} from './useVideoPlayer'

afterEach(() => void vi.useRealTimers())

test('seeks after the video has loaded, rewinds shortly after its end, and ignores outdated progress events after a drag', () => {
  vi.useFakeTimers()
  const {result} = renderHook(() => useVideoPlayer(pagePlayerConfig))
  const seek = vi.fn()
  Object.assign(result.current.video.ref as object, {current: {seek}})
  const load = () => result.current.video.onLoad?.(60, {width: 16, height: 9})

  act(() => result.current.send({type: 'goTo', time: 42}))
  expect(seek).not.toHaveBeenCalled()
  act(load)
  expect(seek).toHaveBeenLastCalledWith(42)
  act(() => result.current.video.onEnd?.())
  expect(seek).toHaveBeenCalledTimes(1)
  act(() => void vi.advanceTimersByTime(100))
  expect(seek).toHaveBeenLastCalledWith(0)

  act(() => result.current.send({type: 'slide', part: 0.5}))
  act(() => result.current.send({type: 'release', part: 0.5}))
  act(() => result.current.video.onProgress?.(3))
  expect(result.current.player.position).toBe(30)
  act(() => void vi.advanceTimersByTime(500))
  act(() => result.current.video.onProgress?.(3))
  expect(result.current.player.position).toBe(3)
})

test('pauses when headphones are unplugged, unless the video is muted', () => {
  const {result} = renderHook(() => useVideoPlayer(pagePlayerConfig, {initialState: {playing: true}}))
  const pullOut = () => act(() => result.current.video.onAudioBecomingNoisy?.())
  pullOut()
  expect(result.current.player.playing).toBe(true)
  act(() => result.current.send({type: 'mute', muted: false}))
  pullOut()
  expect(result.current.player.playing).toBe(false)
})
