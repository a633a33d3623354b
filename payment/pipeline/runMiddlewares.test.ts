import {expect, test} from 'vitest'
import {runMiddlewares} from './runMiddlewares'

test('runs code of a middleware before and after the next one, but rejects a second call to `next`', async () => {
  const heard: string[] = []
  const around = async (name: string, next: () => Promise<void>) => {
    heard.push(`${name} in`)
    await next()
    heard.push(`${name} out`)
  }
  await runMiddlewares<[string]>([around, name => heard.push(name), () => heard.push('never')], 'a')
  expect(heard).toEqual(['a in', 'a', 'a out'])
  const twice = async (next: () => Promise<void>) => next().then(next)
  await expect(runMiddlewares([twice])).rejects.toThrow('multiple times')
})
