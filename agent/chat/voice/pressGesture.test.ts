import {expect, test} from 'vitest'
import {getPressOutcome, type InputBarState, isOverSendArea, type PressOutcome} from './pressGesture'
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

const buttonPlace = {x: 340, y: 700}
const inputBar: InputBarState = {hasText: false, voiceState: idle, rtl: false, width: 375}

test.each<[string, {ms: number; bar?: Partial<InputBarState>; outcome: PressOutcome}]>([
  ['a tap starts recording', {ms: 150, outcome: 'startTap'}],
  ['a tap stops a recording', {ms: 150, bar: {voiceState: recording}, outcome: 'stopTap'}],
  ['a tap sends the text if there is any', {ms: 150, bar: {hasText: true}, outcome: 'sendText'}],
  ['a longer press does nothing', {ms: 151, outcome: 'nothing'}],
  ["a longer press doesn't send the text", {ms: 151, bar: {hasText: true}, outcome: 'nothing'}],
  [
    'a tap does nothing while a recording is uploading',
    {ms: 150, bar: {voiceState: {phase: 'uploading'}}, outcome: 'nothing'},
  ],
])('%s', (_case, {ms, bar, outcome}) => {
  const press = {...buttonPlace, since: 1000, holding: false}
  expect(getPressOutcome(press, {...buttonPlace, time: 1000 + ms}, {...inputBar, ...bar})).toBe(outcome)
})

// The cancel area is 120 points wide and reaches from 100 points above the button (y = 600) to 100 points below it.
test.each<[string, {finger: {x: number; y: number}; bar?: Partial<InputBarState>; outcome: PressOutcome}]>([
  ['beside the cancel area sends the recording', {finger: {x: 120, y: 700}, outcome: 'sendRecording'}],
  ['in the cancel area discards the recording', {finger: {x: 119, y: 600}, outcome: 'discard'}],
  ['above the cancel area sends the recording', {finger: {x: 119, y: 599}, outcome: 'sendRecording'}],
  [
    'on the right discards the recording in an RTL layout',
    {finger: {x: 375 - 119, y: 700}, bar: {rtl: true}, outcome: 'discard'},
  ],
  [
    'does nothing if the recording has already ended, as it does at its maximum length',
    {finger: buttonPlace, bar: {voiceState: idle}, outcome: 'nothing'},
  ],
])('releasing a held button %s', (_case, {finger, bar, outcome}) => {
  const press = {...buttonPlace, since: 1000, holding: true}
  const barState = {...inputBar, voiceState: recording, ...bar}
  expect(getPressOutcome(press, {...finger, time: 2000}, barState)).toBe(outcome)
})

test('the hold-to-talk area, unlike the button, sends only if the finger is in the lower part of the screen', () => {
  const screen = {width: 375, height: 812}
  const sendAreaHeight = 165
  const sendAreaTop = screen.height - sendAreaHeight
  expect(isOverSendArea(sendAreaTop, screen)).toBe(true)
  expect(isOverSendArea(sendAreaTop - 1, screen)).toBe(false)
})
