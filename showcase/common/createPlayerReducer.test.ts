import {expect, test} from 'vitest'
import {
  cardPlayerConfig,
  createPlayerReducer,
  feedPlayerConfig,
  initialPlayerState,
  type PlayerAction,
  type PlayerState,
  pagePlayerConfig,
} from './createPlayerReducer'

const play = (rules: typeof cardPlayerConfig, events: PlayerAction[], from: PlayerState = initialPlayerState) =>
  events.reduce(createPlayerReducer(rules), from)
const seen = (...times: number[]): PlayerAction[] => times.map(time => ({type: 'progress', time}))
/** Creates a progress event for every quarter of a second. */
const run = (from: number, to: number) =>
  seen(...Array.from({length: (to - from) * 4 + 1}, (_, step) => from + step / 4))
/** Drags the seek bar to a position and lets go. */
const slide = (part: number): PlayerAction[] => [
  {type: 'slide', part},
  {type: 'release', part},
]
const begin = (duration: number): PlayerAction[] => [{type: 'play'}, {type: 'loaded', duration}]

test("doesn't count a jump as watched time", () => {
  const end = play(cardPlayerConfig, [...begin(90), ...run(0, 10), ...slide(70 / 90), ...seen(10.2), ...run(70, 75)])
  expect(end).toMatchObject({watched: 15, position: 75})
})

test('ignores late progress events after a seek until the player has settled', () => {
  const slid = play(feedPlayerConfig, [...begin(60), ...slide(0.5), ...seen(12)])
  expect(slid.position).toBe(30)
  expect(play(feedPlayerConfig, [{type: 'settled'}, ...seen(12)], slid).position).toBe(12)
})

test('seeks to a position that was requested before the video had loaded', () => {
  const page = play(pagePlayerConfig, [{type: 'goTo', time: 42}, ...begin(60), ...seen(0)])
  expect(page).toMatchObject({seekCommand: {position: 42}, position: 42, shown: true})
  expect(play(pagePlayerConfig, seen(42.2), page).watched).toBeCloseTo(0.2)
})

test.each([
  ['the product screen shows its cover and mutes', pagePlayerConfig, {shown: false, muted: true}],
  ['a card shows its cover and keeps the sound on', cardPlayerConfig, {shown: false, muted: false}],
  ['the feed keeps showing the video with sound', feedPlayerConfig, {shown: true, muted: false}],
])('%s at the end, and rewinds without losing how far the video was watched', (_case, rules, expected) => {
  const unmuted: PlayerAction = {type: 'mute', muted: false}
  const end = play(rules, [...begin(12), unmuted, ...run(0, 12), {type: 'ended'}, ...seen(0)])
  expect(end).toMatchObject({
    ...expected,
    playing: false,
    position: 0,
    reached: 12,
    seekCommand: {position: 0, delayMs: 100},
  })
})

test.each<[PlayerAction['type'] & ('ended' | 'failed' | 'cover'), object]>([
  ['ended', {position: 0, reached: 12}],
  ['failed', {failed: true}],
  ['cover', {position: 0}],
])('ignores the end of a drag that "%s" has interrupted', (type, expected) => {
  const under = play(cardPlayerConfig, [...begin(12), ...run(0, 2), {type: 'slide', part: 0.5}, {type}])
  expect(under).toMatchObject({...expected, sliding: false, playing: false})
  expect(play(cardPlayerConfig, [{type: 'release', part: 0.5}], under)).toBe(under)
})

test("doesn't count paused time as watched, and takes an unknown duration as 0", () => {
  const paused = [...run(0, 2), {type: 'pause'}, ...seen(3), {type: 'play'}, ...run(3, 4)] as PlayerAction[]
  expect(play(cardPlayerConfig, [...begin(60), ...paused]).watched).toBe(3)
  expect(play(cardPlayerConfig, begin(Number.NaN)).duration).toBe(0)
})

test('resumes at the same position with a new player, but plays only if the old one did', () => {
  const released: PlayerAction[] = [{type: 'released'}]
  const away = play(cardPlayerConfig, [...begin(60), ...run(0, 5), ...released])
  expect(away).toMatchObject({shown: true, playing: true})
  const back = {type: 'loaded', duration: 60} as const
  expect(play(cardPlayerConfig, [back], away)).toMatchObject({playing: true, position: 5, seekCommand: {position: 5}})
  const paused = play(cardPlayerConfig, [...begin(60), ...run(0, 5), {type: 'pause'}, ...released])
  expect(paused).toMatchObject({shown: false, playing: false, startAt: 5})
})

test('hides the failure of a preloading video, and plays it with a new player', () => {
  const waiting = play(cardPlayerConfig, [{type: 'loaded', duration: 60}, {type: 'failed'}])
  expect(waiting).toMatchObject({failed: false, needsNewPlayer: true})
  expect(play(cardPlayerConfig, begin(60), waiting)).toMatchObject({playing: true, needsNewPlayer: false})
  const ahead = play(cardPlayerConfig, [{type: 'failed'}])
  expect(ahead).toMatchObject({failed: false, needsNewPlayer: true})
  expect(play(cardPlayerConfig, [{type: 'play'}, {type: 'failed'}], ahead)).toMatchObject({failed: true})
})

test('starts the first video of a feed at the given position, and rewinds it to 0 when the user moves on', () => {
  const first = {...initialPlayerState, shown: true, startAt: 42}
  const left = play(feedPlayerConfig, [...begin(60), ...run(42, 44), {type: 'cover'}, {type: 'play'}], first)
  expect(left).toMatchObject({position: 0, seekCommand: {position: 0}, busy: false})
  expect(play(feedPlayerConfig, begin(60), first)).toMatchObject({
    position: 42,
    seekCommand: {position: 42},
    playing: true,
  })
})
