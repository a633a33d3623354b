import {initI18n} from '@app/runtime/i18n/initI18n'
import {agentTables} from '@app/texts/agent/tables'
import {expect, onTestFinished, test, vi} from 'vitest'
import type {AnswerItem} from '../conversation/entries'
import {formatOfflineNames, getCopyableText} from './getCopyableText'

vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => `[${key}]`}))

const texts = {tables: agentTables}

const toSubjects = (names: readonly string[]) => names.map(name => ({name}))

/** List of devices to pick from. Those that are offline are named below it, and only their names are copied. */
const buildPickList = ({online, offline}: {online: string[]; offline: string[]}): AnswerItem => ({
  kind: 'pick',
  subjectKind: 'device',
  tapAction: 'execute',
  question: 'Which?',
  subjects: toSubjects(online),
  offline: toSubjects(offline),
  canPickAll: true,
  search: true,
})

test.each<[string, {items: AnswerItem[]; text: string}]>([
  [
    'joins texts and skips banners',
    {items: [{kind: 'text', content: 'a'}, {kind: 'banner'}, {kind: 'text', content: 'b'}], text: 'ab'},
  ],
  [
    'removes markup and tables from markdown',
    {items: [{kind: 'markdown', content: '**a**\n\n|b|c|\n|-|-|'}], text: 'a'},
  ],
  [
    'names at most three offline devices',
    {
      items: [buildPickList({online: ['Hall'], offline: ['Door', 'Yard', 'Attic', 'Shed', 'Cellar']})],
      text: 'Which?Door, Yard, Attic: [agent_offline_perform_error]',
    },
  ],
  [
    'leaves out the question if all devices are offline, as there is none to pick',
    {items: [buildPickList({online: [], offline: ['Door']})], text: 'Door: [agent_offline_perform_error]'},
  ],
  [
    'leaves out search results that have a link',
    {
      items: [
        {
          kind: 'search',
          content: 'Found:',
          results: [{content: 'without link'}, {content: 'with link', link: {text: 'Open', url: 'mv://message'}}],
          // Adds a text about searching other days below the results.
          tip: true,
        },
      ],
      text: 'Found:without link[homepage_ai_agent_search_other_date]',
    },
  ],
])('%s', (_case, {items, text}) => expect(getCopyableText(items)).toBe(text))

test('separates the names of offline devices with commas', () => {
  expect(formatOfflineNames(toSubjects(['Door', 'Yard']))).toBe('Door, Yard: ')
})

test('puts the names of offline devices in full-width brackets in Chinese', async () => {
  await initI18n(texts, 'zh-CN')
  onTestFinished(() => initI18n(texts, 'en'))
  expect(formatOfflineNames(toSubjects(['门', '窗']))).toBe('【门】、【窗】')
})
