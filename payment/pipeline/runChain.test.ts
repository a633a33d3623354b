import {expect, test} from 'vitest'
import {runChain} from './runChain'

test('a link may work before and after the rest, but starts it only once', async () => {
  const heard: string[] = []
  const around = async (name: string, next: () => Promise<void>) => {
    heard.push(`${name} in`)
    await next()
    heard.push(`${name} out`)
  }
  await runChain<[string]>([around, name => heard.push(name), () => heard.push('never')], 'a')
  expect(heard).toEqual(['a in', 'a', 'a out'])
  const twice = async (next: () => Promise<void>) => next().then(next)
  await expect(runChain([twice])).rejects.toThrow('multiple times')
})
