import {expect, test} from 'vitest'
import {planOf} from './planOf'

const tasks = ['X', 'Y', 'Z'].map((resolvedText, at) => ({sequence: at + 1, resolvedText}))
const taskList = {planId: 'P', tasks, taskIdx: 3, hasNext: true}

test.each([
  ['the next task is offered', {currentTaskIndex: 2, taskList}, {taskIndex: 1, hasNext: true, resolvedText: 'Z'}],
  [
    'the last one names itself',
    {currentTaskIndex: 2, taskList: {...taskList, hasNext: false}},
    {hasNext: false, resolvedText: 'Y'},
  ],
  [
    'a next task that is not in the list cannot be offered',
    {currentTaskIndex: 2, taskList: {...taskList, taskIdx: 4}},
    {hasNext: false, resolvedText: 'Y'},
  ],
])('%s', (_case, plan, expected) => expect(planOf(plan)).toMatchObject(expected))

test.each([
  ['no current task', {currentTaskIndex: 0, taskList}],
  ['an unknown one', {currentTaskIndex: 7, taskList}],
  ['no plan', {currentTaskIndex: 2}],
])('%s is no plan', (_case, plan) => expect(planOf(plan)).toBeUndefined())
