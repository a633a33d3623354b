import {expect} from 'vitest'
import type {SearchRoot} from './browserHelpers'

interface ShownVideo {
  /** File name of the video. */
  name: string
  isPlaying: boolean
  /** Playback position in seconds. */
  time: number
  isMuted: boolean
}

/** Returns all videos in `place`, playing or paused. */
export const getVideos = (place: SearchRoot): Promise<ShownVideo[]> =>
  place.locator('video').evaluateAll(videos =>
    (videos as HTMLVideoElement[]).map(({src, paused, currentTime, muted}) => ({
      name: src.replace(/.*\//, ''),
      isPlaying: !paused,
      time: currentTime,
      isMuted: muted,
    })),
  )

export const getPlayingVideos = async (place: SearchRoot): Promise<ShownVideo[]> =>
  (await getVideos(place)).filter(({isPlaying}) => isPlaying)

/** Returns the position of the playing video in seconds, or -1 if none is playing. */
const getPlaybackPosition = async (place: SearchRoot): Promise<number> => (await getPlayingVideos(place))[0]?.time ?? -1

/** Seeks the playing video to `time` in seconds, so that a test doesn't have to wait for it. */
export const seekPlayingVideo = (place: SearchRoot, time: number): Promise<void> =>
  place.locator('video').evaluateAll((videos, time) => {
    for (const video of videos as HTMLVideoElement[]) if (!video.paused) video.currentTime = time
  }, time)

/** Waits until a video is playing and has passed this position, in seconds. */
export const waitForPlayback = (place: SearchRoot, position = 0) =>
  expect.poll(() => getPlaybackPosition(place)).toBeGreaterThan(position)

/**
 * Waits until a video plays, and expects it to continue after this position, in seconds. A video that has restarted
 * would only get there later.
 */
export async function expectPlaybackAfter(place: SearchRoot, position: number): Promise<void> {
  // A new player may play for a moment before it seeks to the position, but doesn't get halfway there.
  await waitForPlayback(place, position / 2)
  expect(await getPlaybackPosition(place)).toBeGreaterThan(position)
}

/** Seeks the playing video to this position, in seconds, and waits until it plays on. */
export async function playFrom(place: SearchRoot, position: number): Promise<void> {
  await seekPlayingVideo(place, position)
  await waitForPlayback(place, position + 0.3)
}
