import {expect, test} from 'vitest'
import {formatRecordingTime} from './formatRecordingTime'
import {getPressOutcome, type InputBarState, isOverSendArea} from './pressGesture'
import {initialVoiceState, type VoiceAction, type VoiceState, voiceReducer} from './voiceReducer'

const play = (...events: VoiceAction[]) => events.reduce<VoiceState>(voiceReducer, initialVoiceState)
const started: VoiceAction = {type: 'started', mode: 'tap'}
const sent: VoiceAction = {type: 'stopped'}
const notice = (status: number, url?: string): VoiceAction => ({type: 'notice', status, url})
const done = notice(3, 'u')

test.each<[string, VoiceAction[], object]>([
  ['a finished recording is uploaded', [started, sent], {phase: 'uploading'}],
  [
    'a discarded recording is not uploaded',
    [started, {type: 'changed', fields: {willSend: false}}, sent],
    initialVoiceState,
  ],
  [
    'a recording that was recognized live is not uploaded',
    [{type: 'started', mode: 'stream'}, sent],
    initialVoiceState,
  ],
  ['a recording stays in the uploading phase while the upload runs', [started, sent, notice(1)], {phase: 'uploading'}],
  [
    'a finished upload is passed on to speech recognition',
    [started, sent, notice(0), done],
    {phase: 'recognizing', url: 'u'},
  ],
  ["events about other plug-ins' uploads are ignored", [started, notice(5), done], {phase: 'recording'}],
  ['a recording without speech returns to idle', [started, sent, notice(7)], initialVoiceState],
  [
    'an upload event without a valid status counts as a failure',
    [started, sent, notice(Number.NaN)],
    {phase: 'error', retry: 'upload'},
  ],
  [
    'a finished upload without a URL counts as a failure',
    [started, sent, notice(3)],
    {phase: 'error', retry: 'upload'},
  ],
  [
    'an upload that timed out counts as a failure',
    [started, sent, {type: 'refused'}],
    {phase: 'error', retry: 'upload'},
  ],
  ['retrying after a failed upload uploads again', [started, sent, notice(9), {type: 'retried'}], {phase: 'uploading'}],
  [
    'retrying after a failed recognition reuses the upload',
    [started, sent, done, {type: 'refused'}, {type: 'retried'}],
    {phase: 'recognizing', url: 'u'},
  ],
])('%s', (_case, events, expected) => expect(play(...events)).toMatchObject(expected))

const recording = play(started)
const bar: InputBarState = {text: false, voiceState: initialVoiceState, rtl: false, width: 375}
const held = {voiceState: recording, holding: true}

test.each<[string, {ms: number; x?: number; y?: number; holding?: boolean} & Partial<InputBarState>, string]>([
  ['a tap starts recording', {ms: 150}, 'startTap'],
  ['a tap while recording stops and sends the recording', {ms: 100, voiceState: recording}, 'stopTap'],
  ['a tap sends the text if there is any', {ms: 100, text: true}, 'sendText'],
  ["a longer press doesn't send the text", {ms: 400, text: true}, 'nothing'],
  ['a press too long for a tap and too short for a hold does nothing', {ms: 200}, 'nothing'],
  ['releasing a hold sends the recording', {ms: 900, x: 120, ...held}, 'sendRecording'],
  ['releasing a hold on the cancel icon discards the recording', {ms: 900, x: 100, y: 600, ...held}, 'discard'],
  ['releasing a hold above the cancel icon sends the recording', {ms: 900, x: 100, y: 590, ...held}, 'sendRecording'],
  ['in an RTL layout the cancel icon is on the right', {ms: 900, x: 275, rtl: true, ...held}, 'discard'],
  [
    'releasing a hold does nothing if the recording has already stopped at its maximum length',
    {ms: 61_000, voiceState: initialVoiceState, holding: true},
    'nothing',
  ],
  ['a press does nothing while a recording is uploading', {ms: 100, voiceState: play(started, sent)}, 'nothing'],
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
