import {expect, test} from 'vitest'
import {formatRecordingTime} from './formatRecordingTime'
import {getPressOutcome, type InputBarState, isOverSendArea} from './pressGesture'
import type {VoiceState} from './voiceState'

const idle: VoiceState = {phase: 'idle'}
const recording: VoiceState = {
  phase: 'recording',
  mode: 'tap',
  seconds: 0,
  willSend: true,
  text: '',
  isStopping: false,
}
const bar: InputBarState = {hasText: false, voiceState: idle, rtl: false, width: 375}
const held = {voiceState: recording, holding: true}

test.each<[string, {ms: number; x?: number; y?: number; holding?: boolean} & Partial<InputBarState>, string]>([
  ['a tap starts recording', {ms: 150}, 'startTap'],
  ['a tap while recording stops and sends the recording', {ms: 100, voiceState: recording}, 'stopTap'],
  ['a tap sends the text if there is any', {ms: 100, hasText: true}, 'sendText'],
  ["a longer press doesn't send the text", {ms: 400, hasText: true}, 'nothing'],
  ['a press too long for a tap and too short for a hold does nothing', {ms: 200}, 'nothing'],
  ['releasing a hold sends the recording', {ms: 900, x: 120, ...held}, 'sendRecording'],
  ['releasing a hold on the cancel icon discards the recording', {ms: 900, x: 100, y: 600, ...held}, 'discard'],
  ['releasing a hold above the cancel icon sends the recording', {ms: 900, x: 100, y: 590, ...held}, 'sendRecording'],
  ['in an RTL layout the cancel icon is on the right', {ms: 900, x: 275, rtl: true, ...held}, 'discard'],
  [
    'releasing a hold does nothing if the recording has already stopped at its maximum length',
    {ms: 61_000, voiceState: idle, holding: true},
    'nothing',
  ],
  ['a press does nothing while a recording is uploading', {ms: 100, voiceState: {phase: 'uploading'}}, 'nothing'],
])('%s', (_case, {ms, x = 340, y = 700, holding = false, ...more}, expected) => {
  const press = {since: 1000, x: 340, y: 700, holding}
  expect(getPressOutcome(press, {time: 1000 + ms, x, y}, {...bar, ...more})).toBe(expected)
})

test('releasing the finger sends the recording only in the lower part of the screen', () => {
  const screen = {width: 375, height: 812}
  expect([811, 647, 646].map(y => isOverSendArea(y, screen))).toEqual([true, true, false])
})

test('formats the time of a held recording with two-digit minutes', () => {
  expect([formatRecordingTime(7, 'tap'), formatRecordingTime(7, 'hold'), formatRecordingTime(60, 'hold')]).toEqual([
    '0:07',
    '00:07',
    '01:00',
  ])
})
