import {createScreen} from '@app/workbench/test/createScreen'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {VideoFeedItem} from './VideoFeedItem'

const nothing = () => {}

// During a rotation or a window resize, the height may change again before the video has resumed. The next player then
// starts with the state that was reported so far.
test.each([
  ['plays', false],
  ['stays paused', true],
])('from the first render on, reports that the video %s', (_case, isPaused) => {
  simulatePhone()
  const onWatched = vi.fn()
  render(
    <VideoFeedItem
      video={{videoUrl: 'film.mp4', videoMainTitle: 'Robot', videoSubTitle: ''}}
      height={800}
      isCurrent
      isSuspended={false}
      isMuted
      startAt={20}
      isPaused={isPaused}
      isExpanded={false}
      onExpand={nothing}
      onShare={nothing}
      onLike={nothing}
      onPlaybackChange={onWatched}
      onEnd={nothing}
    />,
    {wrapper: createScreen().wrapper},
  )
  const told = onWatched.mock.calls.map(([{playing}]) => playing)
  expect([...new Set(told)]).toEqual([!isPaused])
})
