import {expect, test} from 'vitest'
import {initialPlayerState} from '../common/createPlayerReducer'
import {getResumePosition} from './getResumePosition'

/** Duration of the video in seconds. */
const DURATION = 30

test.each([
  ['resumes where it was left', {shown: true, position: DURATION - 1}, DURATION - 1],
  ['starts again if it was left in its last half second', {shown: true, position: DURATION - 0.4}, 0],
  ['starts again if its card shows the cover', {shown: false, position: DURATION - 1}, 0],
  ['resumes where its card will resume, if it has not loaded again yet', {shown: false, startAt: 20, duration: 0}, 20],
])('a video that is opened from its card %s', (_rule, player, position) => {
  expect(getResumePosition({...initialPlayerState, duration: DURATION, ...player})).toBe(position)
})
