import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render} from '@testing-library/react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {expect, test, vi} from 'vitest'
import {VideoFeedItem} from './VideoFeedItem'

const metrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, right: 0, bottom: 0, left: 0}}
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
    <SafeAreaProvider initialMetrics={metrics}>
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
      />
    </SafeAreaProvider>,
  )
  const told = onWatched.mock.calls.map(([{playing}]) => playing)
  expect([...new Set(told)]).toEqual([!isPaused])
})
