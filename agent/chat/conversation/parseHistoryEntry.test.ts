import {expect, test, vi} from 'vitest'
import type {AgentHistoryRecord} from '../../core/serverTypes'
import {parseHistoryEntry} from './parseHistoryEntry'

vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => key}))

const parseRecord = (record: Partial<AgentHistoryRecord>) =>
  parseHistoryEntry({id: 'h', type: 'AI', msgType: 0, createTime: 1, score: null, ...record})
const parseAction = (result: object) => parseRecord({resultType: 'action', result: JSON.stringify(result)})
const parseItems = (...result: object[]) => parseRecord({agent: true, result: JSON.stringify(result)})

const garden = {deviceName: 'Camera', channelName: 'Garden', deviceModel: 'K1', url: 'u'}
const door = {deviceName: 'Door'}
const offlineDoor = {...door, status: 'offline'}
const clarify = (paramType: string, more = {}) => ({
  type: 'clarify',
  content: 'Which?',
  clarifyData: {paramType, list: [garden], ...more},
})
const pick = {kind: 'pick', tapAction: 'execute', question: 'Which?'}

test.each<[string, ReturnType<typeof parseHistoryEntry>, object]>([
  [
    'separates offline channels from the list to choose from',
    parseAction(clarify('channelInfo', {list: [garden, offlineDoor]})),
    {
      buttons: 'copy',
      items: [{...pick, subjectKind: 'device', all: true, subjects: [{name: 'Garden'}], offline: [{name: 'Door'}]}],
    },
  ],
  [
    'keeps offline devices in the list if `showOffline` is set',
    parseAction(clarify('deviceInfo', {showOffline: true, batchEnable: false, list: [garden, offlineDoor]})),
    {items: [{...pick, all: false, subjects: [{name: 'Garden'}, {name: 'Door'}]}]},
  ],
  ['scenes', parseAction(clarify('sceneInfo')), {buttons: 'rate', items: [{...pick, subjectKind: 'scene'}]}],
  [
    'labels links to device pages with channel name and model',
    parseAction(clarify('deviceInfo', {actionType: 'route', list: [garden, door]})),
    {
      items: [
        {
          kind: 'linkGroups',
          groups: [{question: 'Which?', links: [{name: 'Garden', detail: 'K1', link: 'u'}, {name: 'Door'}]}],
        },
      ],
    },
  ],
  ['a list of an unknown type becomes an empty answer', parseAction(clarify('other')), {items: []}],
  [
    'a choice becomes a question with options',
    parseRecord({resultType: 'choice', result: '{"message":"m","choices":[{"description":"d"}]}'}),
    {items: [{kind: 'choices', question: 'm', choices: [{text: 'd', params: {}}]}]},
  ],
  [
    'a choice without options becomes text',
    parseRecord({resultType: 'choice', result: '{"message":"m"}'}),
    {buttons: 'rate', items: [{kind: 'text', content: 'm'}]},
  ],
  [
    'markdown from customer service becomes plain text if it has no markup',
    parseAction({type: 'kefuText', customerResult: {msgType: 'markdown', content: 'plain', answerList: ['Yes']}}),
    {items: [{kind: 'text', content: 'plain', chips: [{answer: 'Yes'}]}]},
  ],
  [
    'keeps media and links, but drops images without an http(s) URL',
    parseAction({
      type: 'richMsg',
      mediaList: [
        {type: 'image', content: ['file:///data/app.db', 'https://h.example/a.png', null]},
        {type: 'route', route: {type: 'h5', url: 'u', content: {a: 1}}},
      ],
    }),
    {
      items: [
        {
          blocks: [
            {type: 'image', addresses: ['https://h.example/a.png']},
            {type: 'route', routes: [{type: 'h5', url: 'u', content: ''}]},
          ],
        },
      ],
    },
  ],
  [
    'marks a scene that the device does not support, and drops its unlabeled link',
    parseAction({type: 'scene', content: 'c', sceneData: {deviceName: 'Door', urlRoute: {text: '', url: 'u'}}}),
    {items: [{kind: 'linkGroups', groups: [], scene: {canCreate: false, deviceName: 'Door'}}]},
  ],
  [
    'a scene lists the devices to choose from',
    parseAction({type: 'scene', content: 'c', sceneData: {canCreate: true, clarifyData: {list: [garden]}}}),
    {items: [{groups: [{question: 'c', links: [{name: 'Garden', detail: 'K1', link: 'u'}]}]}]},
  ],
  [
    'keeps the chips of an item of an unknown type',
    parseItems({type: 'activity', data: {url: 'u'}}, {type: 'new', data: {answers: [{answer: 'a'}]}}),
    {
      buttons: 'rate',
      items: [
        {kind: 'banner', url: 'u'},
        {kind: 'unknown', chips: [{answer: 'a'}]},
      ],
    },
  ],
  ['an answer with nothing but banners has no buttons', parseItems({type: 'activity'}), {buttons: 'none'}],
  [
    'faulty devices show their name and fault',
    parseItems({
      type: 'selectEntity',
      data: {entityType: 'errorDevice', listData: [{name: 'Cam', errorType: 'lowBattery'}, {name: 'Bell'}]},
    }),
    {
      items: [
        {
          tapAction: 'jump',
          subjects: [
            {name: 'Cam', detail: 'agent_welcome_page_security_low_battery'},
            {name: 'Bell', detail: ''},
          ],
        },
      ],
    },
  ],
  ['a malformed record becomes an empty answer', parseAction([]), {items: []}],
  ['invalid JSON becomes an empty answer', parseRecord({resultType: 'action', result: '{broken'}), {items: []}],
  [
    'a record of the user becomes a question',
    parseRecord({type: 'USER', message: 'q'}),
    {kind: 'question', ask: {content: 'q'}, failed: false},
  ],
  [
    'hides a question that the server marks as invisible',
    parseRecord({type: 'USER', agent: true, visible: false}),
    {kind: 'question', hidden: true},
  ],
  [
    'a card record becomes a welcome card',
    parseRecord({msgType: 'smartScene'}),
    {kind: 'card', card: 'smartScene', questions: []},
  ],
])('%s', (_case, entry, expected) => expect(entry).toMatchObject(expected))

test('ignores records of a type that is never shown', () => expect(parseRecord({msgType: 'loading'})).toBeUndefined())
