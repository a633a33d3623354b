import {expect, test} from 'vitest'
import {runMiddlewares} from './runMiddlewares'

type Next = () => Promise<void>

test('runs a middleware around the next one', async () => {
  const steps: string[] = []
  async function outer(next: Next) {
    steps.push('before')
    await next()
    steps.push('after')
  }
  await runMiddlewares([outer, () => steps.push('inner')])
  expect(steps).toEqual(['before', 'inner', 'after'])
})

test("stops at a middleware that doesn't call `next`", async () => {
  const steps: string[] = []
  await runMiddlewares([() => steps.push('first'), () => steps.push('second')])
  expect(steps).toEqual(['first'])
})

test('passes its arguments to each middleware', async () => {
  const names: string[] = []
  const addName = (name: string, next: Next) => {
    names.push(name)
    return next()
  }
  await runMiddlewares<[string]>([addName, addName], 'config')
  expect(names).toEqual(['config', 'config'])
})

test('rejects a second call to `next`', async () => {
  async function callTwice(next: Next) {
    await next()
    await next()
  }
  await expect(runMiddlewares([callTwice])).rejects.toThrow('multiple times')
})
