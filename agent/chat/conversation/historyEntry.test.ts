/*
 * Checks how history records become rows of the chat by passing small hand-made records to
 * `historyEntry`. The builders wrap a result in a record as JSON text, the form the converter
 * reads, so decoding is covered as well. Each row of the table holds a name, the converted entry
 * and the fields it must have. As `toMatchObject` compares, fields that an expectation leaves out
 * aren't checked, but arrays must have the same length, so `items: []` does prove that there are
 * none.
 */
import {expect, test, vi} from 'vitest'
import type {AgentHistoryRecord} from '../../core/serverTypes'
import {historyEntry} from './historyEntry'

// Returns the key itself, so that expectations can name translation keys in any language. Vitest
// hoists this call above the imports, so the mock is in place before the converter loads.
vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => key}))

/**
 * The defaults describe an answer message that passes the checks on `msgType` and `type`. `record`
 * is spread last, so a case overrides just what it is about.
 */
const entryOf = (record: Partial<AgentHistoryRecord>) =>
  historyEntry({id: 'h', type: 'AI', msgType: 0, createTime: 1, score: null, ...record})
/**
 * `resultType` makes the converter read a single object and switch on its `type`.
 */
const ofAction = (result: object) => entryOf({resultType: 'action', result: JSON.stringify(result)})
/**
 * There is no `resultType` here, so the `agent` flag alone makes the converter read the result as
 * a list of items.
 */
const ofItems = (...result: object[]) => entryOf({agent: true, result: JSON.stringify(result)})

/**
 * Has a channel name and a model, so its label becomes `Garden (K1)`, while the device below is
 * labeled with its name alone.
 */
const garden = {deviceName: 'Camera', channelName: 'Garden', deviceModel: 'K1', url: 'u'}
const door = {deviceName: 'Door'}
/**
 * `more` comes last, so a case can replace `list` as well as add flags.
 */
const clarify = (paramType: string, more = {}) => ({
  type: 'clarify',
  content: 'Which?',
  clarifyData: {paramType, list: [garden], ...more},
})
/**
 * The part that the expected pick lists share. Each case adds the fields that depend on its
 * `paramType` and flags.
 */
const pick = {kind: 'pick', tap: 'execute', question: 'Which?', subjects: [garden]}

// The entries are converted while the table is being built, so an exception in the converter stops
// the whole file from loading instead of failing one case.
test.each<[string, ReturnType<typeof historyEntry>, object]>([
  [
    'a list of channels to choose from',
    ofAction(clarify('channelInfo')),
    {tools: 'copy', items: [{...pick, of: 'device', all: true, offlineApart: true}]},
  ],
  [
    'a list of devices to choose from, with offline devices among its rows',
    ofAction(clarify('deviceInfo', {showOffline: true, batchEnable: false})),
    {items: [{...pick, all: false, offlineApart: false}]},
  ],
  ['scenes', ofAction(clarify('sceneInfo')), {tools: 'rate', items: [{...pick, of: 'scene'}]}],
  [
    'links to device pages, labeled with channel name and model',
    ofAction(clarify('deviceInfo', {actionType: 'route', list: [garden, door]})),
    {
      items: [
        {
          kind: 'options',
          tap: 'jump',
          groups: [{content: 'Which?', options: [{text: 'Garden (K1)', url: 'u'}, {text: 'Door'}]}],
        },
      ],
    },
  ],
  ['a list of an unknown type', ofAction(clarify('other')), {items: []}],
  [
    'a choice',
    entryOf({resultType: 'choice', result: '{"message":"m","choices":[{"description":"d"}]}'}),
    {items: [{kind: 'options', tap: 'choose', groups: [{content: 'm', options: [{text: 'd', params: {}}]}]}]},
  ],
  [
    'a choice without options becomes text',
    entryOf({resultType: 'choice', result: '{"message":"m"}'}),
    {tools: 'rate', items: [{kind: 'text', content: 'm'}]},
  ],
  [
    'plain text that customer service sends as markdown',
    ofAction({type: 'kefuText', customerResult: {msgType: 'markdown', content: 'plain', answerList: ['Yes']}}),
    {items: [{kind: 'text', content: 'plain', chips: [{answer: 'Yes'}]}]},
  ],
  [
    'media and links, without images from URLs that are not http(s)',
    ofAction({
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
    'a scene that the device does not support',
    ofAction({type: 'scene', content: 'c', sceneData: {deviceName: 'Door', urlRoute: {text: '', url: 'u'}}}),
    {items: [{kind: 'options', groups: [], scene: {canCreate: false, deviceName: 'Door'}}]},
  ],
  [
    'a scene with devices to choose from',
    ofAction({type: 'scene', content: 'c', sceneData: {canCreate: true, clarifyData: {list: [garden]}}}),
    {items: [{groups: [{content: 'c', options: [{text: 'Garden (K1)', url: 'u'}]}]}]},
  ],
  [
    'items of an answer, with the chips of an unknown one',
    ofItems({type: 'activity', data: {url: 'u'}}, {type: 'new', data: {answers: [{answer: 'a'}]}}),
    {
      tools: 'rate',
      items: [
        {kind: 'banner', url: 'u'},
        {kind: 'unknown', chips: [{answer: 'a'}]},
      ],
    },
  ],
  ['an answer with nothing but banners', ofItems({type: 'activity'}), {tools: 'none'}],
  [
    'faulty devices with their name and fault',
    ofItems({
      type: 'selectEntity',
      data: {entityType: 'errorDevice', listData: [{name: 'Cam', errorType: 'lowBattery'}, {name: 'Bell'}]},
    }),
    {
      items: [
        {
          tap: 'jump',
          subjects: [
            {deviceName: 'Cam', deviceModel: 'agent_welcome_page_security_low_battery'},
            {deviceName: 'Bell', deviceModel: undefined},
          ],
        },
      ],
    },
  ],
  ['a malformed record becomes an empty answer', ofAction([]), {items: []}],
  ['invalid JSON becomes an empty answer', entryOf({resultType: 'action', result: '{broken'}), {items: []}],
  ['a question', entryOf({type: 'USER', message: 'q'}), {kind: 'question', ask: {content: 'q'}, failed: false}],
  ['a hidden question', entryOf({type: 'USER', agent: true, visible: false}), {kind: 'question', hidden: true}],
  ['a card', entryOf({msgType: 'smartScene'}), {kind: 'card', card: 'smartScene', questions: []}],
])('%s', (_case, entry, expected) => expect(entry).toMatchObject(expected))

// `'loading'` is no card name, and `Number('loading')` is NaN, which isn't 0, so the record is
// dropped.
test('ignores records of a type that is never shown', () => expect(entryOf({msgType: 'loading'})).toBeUndefined())
