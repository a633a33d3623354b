import {expect, test} from 'vitest'
import type {RunReply} from '../../core/services/sceneServices'
import {getRunOutcome} from './getRunOutcome'

test.each([
  [
    'counts a run as successful if every command worked',
    {resultList: [{cmdList: [{success: true}]}, {cmdList: [{success: true}]}]},
    'success',
  ],
  [
    'counts a run as failed if one command failed',
    {resultList: [{cmdList: [{success: true}]}, {cmdList: [{success: false}]}]},
    'error',
  ],
  ['accepts flags that are strings', {noCmds: 'false', resultList: [{cmdList: [{success: 'true'}]}]}, 'success'],
  [
    'counts a run as failed if a success flag is the string "false"',
    {resultList: [{cmdList: [{success: 'false'}]}]},
    'error',
  ],
  [
    'counts a run as failed if a success flag is the string "0"',
    {noCmds: '0', resultList: [{cmdList: [{success: '0'}]}]},
    'error',
  ],
  ['counts a run as failed if a command has no success flag', {resultList: [{cmdList: [{}]}]}, 'error'],
  ['reports that there was nothing to run', {noCmds: true, resultList: []}, 'nothingToRun'],
  ['counts a response without results as a success', {}, 'success'],
  ['counts an empty response as a success', undefined, 'success'],
])('%s', (_case, reply, outcome) => {
  expect(getRunOutcome(reply as RunReply)).toBe(outcome)
})
