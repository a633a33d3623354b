import {expect, test} from 'vitest'
import {isOnSend, type PressedBar, pressEnded} from './pressGesture'
import {recordingTime} from './recordingTime'
import {idle, type VoiceEvent, type VoiceRun, voiceReducer} from './voiceReducer'

const play = (...events: VoiceEvent[]) => events.reduce<VoiceRun>(voiceReducer, idle)
const started: VoiceEvent = {type: 'started', way: 'tap'}
const sent: VoiceEvent = {type: 'stopped'}
const notice = (status: number, url?: string): VoiceEvent => ({type: 'notice', status, url})
const done = notice(3, 'u')

test.each<[string, VoiceEvent[], object]>([
  ['a kept recording is uploaded', [started, sent], {phase: 'uploading'}],
  ['a discarded one is not', [started, {type: 'changed', fields: {keep: false}}, sent], idle],
  ['a streamed one has its text already', [{type: 'started', way: 'stream'}, sent], idle],
  ['it goes on while the upload runs', [started, sent, notice(1)], {phase: 'uploading'}],
  ['an upload is recognised', [started, sent, notice(0), done], {phase: 'recognising', url: 'u'}],
  ["other plug-ins' uploads are not heard", [started, notice(5), done], {phase: 'recording'}],
  ['nothing was said', [started, sent, notice(7)], idle],
  ['the upload failed', [started, sent, notice(Number.NaN)], {phase: 'error', retry: 'upload'}],
  ['an upload without an address failed, too', [started, sent, notice(3)], {phase: 'error', retry: 'upload'}],
  ['the host said nothing for too long', [started, sent, {type: 'refused'}], {phase: 'error', retry: 'upload'}],
  ['a failed upload runs again', [started, sent, notice(9), {type: 'retried'}], {phase: 'uploading'}],
  [
    'a failed recognition uses the same upload',
    [started, sent, done, {type: 'refused'}, {type: 'retried'}],
    {phase: 'recognising', url: 'u'},
  ],
])('%s', (_case, events, expected) => expect(play(...events)).toMatchObject(expected))

const recording = play(started)
const bar: PressedBar = {text: false, run: idle, rtl: false, width: 375}
const held = {run: recording, holding: true}

test.each<[string, {ms: number; x?: number; y?: number; holding?: boolean} & Partial<PressedBar>, string]>([
  ['a tap records', {ms: 150}, 'startTap'],
  ['the next tap sends', {ms: 100, run: recording}, 'stopTap'],
  ['a tap beside text sends the text', {ms: 100, text: true}, 'sendText'],
  ['a longer press does not', {ms: 400, text: true}, 'nothing'],
  ['neither tap nor hold', {ms: 200}, 'nothing'],
  ['letting go sends', {ms: 900, x: 120, ...held}, 'keep'],
  ['on the cancel face it discards', {ms: 900, x: 100, y: 600, ...held}, 'discard'],
  ['above it, it sends', {ms: 900, x: 100, y: 590, ...held}, 'keep'],
  ['from right to left the face is at the right', {ms: 900, x: 275, rtl: true, ...held}, 'discard'],
  ['after the longest recording nothing is left to do', {ms: 61_000, run: idle, holding: true}, 'nothing'],
  ['while the text is made no press counts', {ms: 100, run: play(started, sent)}, 'nothing'],
])('%s', (_case, {ms, x = 340, y = 700, holding = false, ...more}, expected) => {
  const press = {since: 1000, x: 340, y: 700, holding}
  expect(pressEnded(press, {time: 1000 + ms, x, y}, {...bar, ...more})).toBe(expected)
})

test('letting go sends from the lower edge of the screen up to a line', () => {
  const screen = {width: 375, height: 812}
  expect([811, 647, 646].map(y => isOnSend(y, screen))).toEqual([true, true, false])
})

test('a held recording shows its time as a clock does', () => {
  expect([recordingTime(7, 'tap'), recordingTime(7, 'hold'), recordingTime(60, 'hold')]).toEqual([
    '0:07',
    '00:07',
    '01:00',
  ])
})
