import {expect, test} from 'vitest'
import {
  cardPlayerConfig,
  createPlayerReducer,
  feedPlayerConfig,
  initialPlayerState,
  type PlayerAction,
  type PlayerConfig,
  type PlayerState,
  pagePlayerConfig,
} from './createPlayerReducer'

/** Duration of the video in seconds. */
const DURATION = 60

const size = {width: 16, height: 9}

/** Creates a video whose functions send the events that the user or the native player causes. */
function createVideo(config: PlayerConfig, initialState: Partial<PlayerState> = {}) {
  const reduce = createPlayerReducer(config)
  const video = {
    state: {...initialPlayerState, ...initialState},
    send(...events: PlayerAction[]) {
      video.state = events.reduce(reduce, video.state)
    },
    load: () => video.send({type: 'loaded', duration: DURATION, size}),
    reportProgress: (time: number) => video.send({type: 'progress', time}),
    /** Plays a part of the video, with a progress event every quarter of a second. */
    watch({from, to}: {from: number; to: number}) {
      for (let time = from; time <= to; time += 0.25) video.reportProgress(time)
    },
    /** Moves the seek bar to a time, without letting go of it. */
    dragTo: (time: number) => video.send({type: 'slide', part: time / DURATION}),
    releaseAt: (time: number) => video.send({type: 'slideEnd', part: time / DURATION}),
  }
  return video
}

function playVideo(config: PlayerConfig, initialState?: Partial<PlayerState>) {
  const video = createVideo(config, initialState)
  video.send({type: 'play'})
  video.load()
  return video
}

test("doesn't count what the user has skipped as watched", () => {
  const video = playVideo(pagePlayerConfig)
  video.watch({from: 0, to: 10})
  video.dragTo(40)
  video.releaseAt(40)
  video.watch({from: 40, to: 45})
  expect(video.state.watched).toBe(10 + 5)
})

test("doesn't count a jump between two progress events of a card as watched", () => {
  const video = playVideo(cardPlayerConfig)
  video.watch({from: 0, to: 10})
  video.reportProgress(40)
  expect(video.state.watched).toBe(10)
})

test("doesn't count progress events during a pause as watched", () => {
  const video = playVideo(cardPlayerConfig)
  video.watch({from: 0, to: 2})
  video.send({type: 'pause'})
  video.reportProgress(2.5)
  video.reportProgress(3)
  video.send({type: 'play'})
  video.watch({from: 3, to: 4})
  expect(video.state.watched).toBe(2 + 1)
})

test('ignores outdated progress events after a drag until the player has settled', () => {
  const video = playVideo(feedPlayerConfig)
  video.dragTo(30)
  video.releaseAt(30)
  video.reportProgress(12)
  expect(video.state.position).toBe(30)
  video.send({type: 'seekSettled'})
  video.reportProgress(12)
  expect(video.state.position).toBe(12)
})

test('starts at a position that was requested before the video had loaded', () => {
  const video = createVideo(pagePlayerConfig)
  const start = 42
  video.send({type: 'goTo', time: start}, {type: 'play'})
  video.load()
  // The player reports its start before it has reached the position.
  video.reportProgress(0)
  expect(video.state).toMatchObject({seekCommand: {position: start}, position: start, shown: true})
  video.reportProgress(start + 0.25)
  expect(video.state.watched).toBe(0.25)
})

test.each([
  ['the product screen shows the cover and mutes the video', pagePlayerConfig, {shown: false, muted: true}],
  ['a card shows the cover and keeps the sound on', cardPlayerConfig, {shown: false, muted: false}],
  [
    'the feed keeps showing the video with sound, because it has no button to unmute it',
    feedPlayerConfig,
    {shown: true, muted: false},
  ],
])('after the end, %s', (_case, config, expected) => {
  const video = playVideo(config, {muted: false})
  video.send({type: 'ended'})
  expect(video.state).toMatchObject({...expected, playing: false})
})

test('rewinds after the end, but remembers that the video was watched to its end', () => {
  const video = playVideo(cardPlayerConfig)
  video.send({type: 'ended'})
  video.reportProgress(0)
  expect(video.state).toMatchObject({position: 0, seekCommand: {position: 0}, reached: DURATION})
})

test.each([
  ['ends', 'ended'],
  ['fails', 'failed'],
  ['is rewound', 'rewind'],
] as const)('ignores the end of a drag if the video %s during it', (_case, type) => {
  const video = playVideo(cardPlayerConfig)
  video.dragTo(30)
  video.send({type})
  const stateBefore = video.state
  video.releaseAt(30)
  expect(video.state).toBe(stateBefore)
})

test('follows the progress of a new player from its start after the last one has failed during a seek', () => {
  const video = createVideo(pagePlayerConfig)
  video.send({type: 'goTo', time: 42}, {type: 'play'})
  video.load()
  video.send({type: 'failed'}, {type: 'play'})
  video.load()
  video.reportProgress(1)
  expect(video.state.position).toBe(1)
})

test('takes an unknown duration as 0', () => {
  const video = createVideo(cardPlayerConfig)
  video.send({type: 'loaded', duration: Number.NaN, size})
  expect(video.state.duration).toBe(0)
})

test('continues a playing video at the same position with a new player', () => {
  const video = playVideo(cardPlayerConfig)
  video.watch({from: 0, to: 5})
  video.send({type: 'unmounted'})
  expect(video.state).toMatchObject({shown: true, playing: true})
  video.load()
  expect(video.state).toMatchObject({playing: true, position: 5, seekCommand: {position: 5}})
})

test('shows the cover of a paused video without a player, but remembers its position', () => {
  const video = playVideo(cardPlayerConfig)
  video.watch({from: 0, to: 5})
  video.send({type: 'pause'}, {type: 'unmounted'})
  expect(video.state).toMatchObject({shown: false, playing: false, startAt: 5})
})

test('shows no error for a video that fails while preloading, and plays it with a new player', () => {
  const video = createVideo(cardPlayerConfig)
  video.send({type: 'failed'})
  expect(video.state).toMatchObject({failed: false, needsNewPlayer: true})
  video.send({type: 'play'})
  video.load()
  expect(video.state).toMatchObject({playing: true, needsNewPlayer: false})
})

test('shows an error for a video that fails while playing', () => {
  const video = createVideo(cardPlayerConfig)
  video.send({type: 'play'}, {type: 'failed'})
  expect(video.state).toMatchObject({playing: false, failed: true})
})

test('starts the first video of a feed at the given position', () => {
  const video = playVideo(feedPlayerConfig, {shown: true, startAt: 42})
  expect(video.state).toMatchObject({playing: true, position: 42, seekCommand: {position: 42}})
})

test('rewinds a video of the feed when the user moves on, and plays it without a spinner when they return', () => {
  const video = playVideo(feedPlayerConfig, {shown: true})
  video.watch({from: 0, to: 2})
  video.send({type: 'rewind'})
  expect(video.state).toMatchObject({position: 0, seekCommand: {position: 0}})
  video.send({type: 'play'})
  expect(video.state.busy).toBe(false)
})
