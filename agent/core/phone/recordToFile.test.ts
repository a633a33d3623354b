import {NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import {getCacheFilePath} from './recordToFile'

test.each<[string, object]>([
  ['an older native module', {CachesDirectoryPath: '/caches'}],
  ['a turbo module', {getConstants: () => ({CachesDirectoryPath: '/caches'})}],
])('finds the cache folder that %s names', (_case, module) => {
  NativeModules.MVAudioUtils = module
  expect(getCacheFilePath('question.flac')).toBe('/caches/question.flac')
})
