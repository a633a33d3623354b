import {initI18n} from '@app/runtime/i18n/initI18n'
import {expect, test, vi} from 'vitest'
import {formatNameWithModel} from '../../core/formatNameWithModel'
import type {AnswerItem} from '../conversation/entries'
import {formatOfflineNames, getCopyableText} from './getCopyableText'

vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => ` ${key}`}))

const pick = (online: string[], offline: string[]): AnswerItem => ({
  kind: 'pick',
  subjectKind: 'device',
  tapAction: 'execute',
  question: 'Which?',
  subjects: online.map(name => ({name})),
  offline: offline.map(name => ({name})),
  all: true,
  search: true,
})
const offline = ' agent_offline_perform_error'

test.each<[string, AnswerItem[], string]>([
  [
    'joins texts and skips banners',
    [{kind: 'text', content: 'a'}, {kind: 'banner'}, {kind: 'text', content: 'b'}],
    'ab',
  ],
  ['removes markup and tables from markdown', [{kind: 'markdown', content: '**a**\n\n|b|c|\n|-|-|'}], 'a'],
  [
    'names at most three offline devices',
    [pick(['D0'], ['D1', 'D2', 'D3', 'D4', 'D5'])],
    `Which?D1, D2, D3: ${offline}`,
  ],
  ['leaves out the question if all devices are offline', [pick([], ['D0'])], `D0: ${offline}`],
  [
    'leaves out search results that have a link',
    [
      {
        kind: 'search',
        content: 'a',
        results: [
          {content: 'b', link: {text: '', url: ''}},
          {content: 'c', link: {text: 'd', url: 'e'}},
        ],
        tip: true,
      },
    ],
    'ab homepage_ai_agent_search_other_date',
  ],
])('%s', (_case, items, expected) => expect(getCopyableText(items)).toBe(expected))

test('uses full-width brackets in Chinese texts, but not in English ones', async () => {
  const devices = ['门', '窗'].map(name => ({name, detail: 'K1'}))
  const names = () => [formatOfflineNames(devices), devices.map(formatNameWithModel)[0]]
  expect(names()).toEqual(['门, 窗: ', '门 (K1)'])
  await initI18n({tables: {zh_CN: async () => ({translation: {}})}, fallback: 'zh_CN'}, 'zh-CN')
  expect(names()).toEqual(['【门】、【窗】', '门（K1）'])
})
