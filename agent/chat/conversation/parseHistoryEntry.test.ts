/*
 * Tests the way from a history record to a row of the chat, with the parsers for both kinds of
 * answer formats running for real and only translation mocked. The builders stack up:
 * `createRecord` fills in an answer message, `parseItems`, `parseChoice` and `parseAction` put a
 * result in it as JSON, and `parseClarification` wraps its data in an action. Expectations are
 * partial, as `toMatchObject` skips fields they don't name, but arrays must match in length.
 */
import {expect, test, vi} from 'vitest'
import type {AgentHistoryRecord} from '../../core/serverTypes'
import {parseHistoryEntry} from './parseHistoryEntry'

// Returns the key, so that the expected fault text below is a key and not a translation.
vi.mock('@app/runtime/i18n/t', () => ({t: (key: string) => key}))

/**
 * By default the record is an answer without a result. `fields` comes last, so tests can override
 * anything.
 */
const createRecord = (fields: Partial<AgentHistoryRecord>): AgentHistoryRecord => ({
  id: 'h',
  type: 'AI',
  msgType: 0,
  createTime: 1,
  score: null,
  ...fields,
})

// The cases hold only what differs from the default record. The last one has neither `agent` nor a
// `resultType`, so its result is never decoded.
test.each<[string, Partial<AgentHistoryRecord>, object]>([
  ["the user's question", {type: 'USER', message: 'q'}, {kind: 'question', ask: {content: 'q'}, hidden: false}],
  // Only questions in the current format, which `agent` marks, can be hidden.
  ['a question that the server hides', {type: 'USER', agent: true, visible: false}, {kind: 'question', hidden: true}],
  ['a welcome card', {msgType: 'smartScene'}, {kind: 'card', card: 'smartScene', questions: []}],
  ['an answer without a result', {agent: false}, {kind: 'answer', items: []}],
])('parses %s', (_case, fields, entry) => {
  expect(parseHistoryEntry(createRecord(fields))).toMatchObject(entry)
})

test('ignores records of a type that is never shown', () => {
  // `Number('loading')` is NaN and not 0, so this isn't a message, and it isn't a card name
  // either.
  expect(parseHistoryEntry(createRecord({msgType: 'loading'}))).toBeUndefined()
})

// The first result makes `JSON.parse` throw and ends in the `catch`. The second is valid JSON, so
// it reaches the action parser, which has to cope with a body that has no `type`.
test.each([
  ['invalid JSON', '{broken'],
  ['a list instead of an object', '[]'],
])('a result with %s becomes an empty answer', (_case, result) => {
  expect(parseHistoryEntry(createRecord({resultType: 'action', result}))).toMatchObject({kind: 'answer', items: []})
})

// Answers in the current format, which are lists of items

const parseItems = (...items: object[]) => parseHistoryEntry(createRecord({agent: true, result: JSON.stringify(items)}))

test('keeps the chips of an item of an unknown type', () => {
  const answer = parseItems({type: 'new', data: {answers: [{answer: 'Yes'}]}})
  // The item is neither text nor a banner, so the answer can be rated but not copied.
  expect(answer).toMatchObject({buttons: 'rate', items: [{kind: 'unknown', chips: [{answer: 'Yes'}]}]})
})

test('an answer with nothing but banners has no buttons', () => {
  const answer = parseItems({type: 'activity', data: {url: 'u'}})
  // An answer without any items would get `rate` instead, as `getAnswerButtons` asks for at least
  // one banner.
  expect(answer).toMatchObject({buttons: 'none', items: [{kind: 'banner', url: 'u'}]})
})

test('faulty devices show their fault in place of their model', () => {
  // Both devices have a model, so the test would notice if one showed up again. The second fault
  // has no text, and its detail must be empty instead of falling back to `K2`.
  const listData = [
    {name: 'Camera', deviceModel: 'K1', errorType: 'lowBattery'},
    {name: 'Doorbell', deviceModel: 'K2', errorType: 'faultWithoutText'},
  ]
  const answer = parseItems({type: 'selectEntity', data: {entityType: 'errorDevice', listData}})
  const subjects = [
    {name: 'Camera', detail: 'agent_welcome_page_security_low_battery'},
    {name: 'Doorbell', detail: ''},
  ]
  expect(answer).toMatchObject({items: [{kind: 'pick', tapAction: 'jump', subjects}]})
})

// Answers in the older formats

const parseChoice = (result: object) =>
  parseHistoryEntry(createRecord({resultType: 'choice', result: JSON.stringify(result)}))
const parseAction = (result: object) =>
  parseHistoryEntry(createRecord({resultType: 'action', result: JSON.stringify(result)}))

test('a choice becomes a question with its choices', () => {
  expect(parseChoice({message: 'Which?', choices: [{description: 'This'}]})).toMatchObject({
    items: [{kind: 'choices', question: 'Which?', choices: [{text: 'This', params: {}}]}],
  })
})

// Leaves `choices` out altogether. The expected `rate` shows that this format sets its buttons
// itself, as `getAnswerButtons` would return `all` for a text item.
test('a choice without choices becomes text', () => {
  expect(parseChoice({message: 'Hi'})).toMatchObject({buttons: 'rate', items: [{kind: 'text', content: 'Hi'}]})
})

/**
 * Has both a device and a channel name, so the expected name `Garden` proves that the channel's
 * wins.
 */
const gardenChannel = {deviceName: 'Camera', channelName: 'Garden', deviceModel: 'K1', url: 'u'}
/**
 * Has no channel, so it goes by its device name. Its `status` decides which of the two lists it
 * lands in.
 */
const offlineDoor = {deviceName: 'Door', status: 'offline'}

/** Parses a question about what the user meant. `data` says what there is to choose from. */
const parseClarification = (data: object) => parseAction({type: 'clarify', content: 'Which?', clarifyData: data})

// In the first case the offline door must move to `offline`, and in the second `showOffline` keeps
// it among the subjects, in the server's order.
test.each<[string, {data: object; item: object}]>([
  [
    'channels, apart from those that are offline',
    {
      data: {paramType: 'channelInfo', list: [gardenChannel, offlineDoor]},
      item: {subjectKind: 'device', canPickAll: true, subjects: [{name: 'Garden'}], offline: [{name: 'Door'}]},
    },
  ],
  [
    'all devices if `showOffline` is set',
    {
      data: {paramType: 'deviceInfo', showOffline: true, list: [gardenChannel, offlineDoor]},
      item: {subjects: [{name: 'Garden'}, {name: 'Door'}]},
    },
  ],
  [
    'one device at a time if `batchEnable` is false',
    {data: {paramType: 'deviceInfo', batchEnable: false, list: []}, item: {canPickAll: false}},
  ],
  [
    'scenes',
    {
      data: {paramType: 'sceneInfo', list: [{name: 'Movie'}]},
      item: {subjectKind: 'scene', canPickAll: false, subjects: [{name: 'Movie'}]},
    },
  ],
])('a clarification lets the user pick %s', (_case, {data, item}) => {
  // Adds what all these lists have in common, so the cases name only what depends on their data.
  const pickItem = {kind: 'pick', tapAction: 'execute', question: 'Which?', ...item}
  expect(parseClarification(data)).toMatchObject({items: [pickItem]})
})

test.each([
  ['channels can be copied and rated', 'channelInfo', 'all'],
  ['scenes can only be rated', 'sceneInfo', 'rate'],
])('a list of %s', (_rule, paramType, buttons) => {
  // The list is empty, so the buttons can depend only on `paramType`.
  expect(parseClarification({paramType, list: []})).toMatchObject({buttons})
})

test('a clarification with an unknown list becomes an empty answer', () => {
  // The list has a usable device, so the answer is empty because of the type and not for lack of
  // rows.
  expect(parseClarification({paramType: 'new', list: [gardenChannel]})).toMatchObject({
    items: [],
  })
})

/**
 * What `gardenChannel` becomes as a link: the channel name, with the model as `detail` and `url`
 * as `link`.
 */
const gardenLink = {name: 'Garden', detail: 'K1', link: 'u'}

test('a clarification can link to the pages of devices', () => {
  // `actionType` has to win over `paramType`, as `deviceInfo` alone would give a list to pick
  // from.
  const data = {actionType: 'route', paramType: 'deviceInfo', list: [gardenChannel]}
  expect(parseClarification(data)).toMatchObject({
    items: [{kind: 'linkGroups', groups: [{question: 'Which?', links: [gardenLink]}]}],
  })
})

test('Markdown from customer service becomes plain text if it has no markup', () => {
  // The reply in `answerList` also checks that chips survive on this path.
  const customerResult = {msgType: 'markdown', content: 'plain', answerList: ['Yes']}
  expect(parseAction({type: 'kefuText', customerResult})).toMatchObject({
    items: [{kind: 'text', content: 'plain', chips: [{answer: 'Yes'}]}],
  })
})

test('drops images without an http(s) URL', () => {
  // Of the three entries, one has another scheme and one isn't a string, so a single address must
  // remain.
  const image = {type: 'image', content: ['file:///data/app.db', 'https://h.example/a.png', null]}
  expect(parseAction({type: 'richMsg', mediaList: [image]})).toMatchObject({
    items: [{kind: 'media', blocks: [{type: 'image', addresses: ['https://h.example/a.png']}]}],
  })
})

test('keeps a link between media even if its text is malformed', () => {
  // An object can't serve as link text, so `content` becomes empty while `type` and `url` have to
  // stay.
  const link = {type: 'route', route: {type: 'h5', url: 'u', content: {a: 1}}}
  expect(parseAction({type: 'richMsg', mediaList: [link]})).toMatchObject({
    items: [{kind: 'media', blocks: [{type: 'route', routes: [{type: 'h5', url: 'u', content: ''}]}]}],
  })
})

// The cases cover both sources of links, devices in `clarifyData` and the scene's `urlRoute`, as
// well as scenes without a link. An expected `groups: []` allows no group at all.
test.each<[string, {data: object; item: object}]>([
  [
    'links to the devices that it may be for',
    {
      data: {canCreate: true, clarifyData: {list: [gardenChannel]}},
      item: {groups: [{question: 'Create?', links: [gardenLink]}], scene: {canCreate: true}},
    },
  ],
  [
    'links to the page that creates it',
    {
      data: {canCreate: true, urlRoute: {text: 'Create', url: 'u'}},
      item: {groups: [{question: 'Create?', links: [{name: 'Create', link: 'u'}]}]},
    },
  ],
  ['has no link without a text', {data: {urlRoute: {text: '', url: 'u'}}, item: {groups: []}}],
  [
    'names the device that does not support it',
    {data: {deviceName: 'Door'}, item: {scene: {canCreate: false, deviceName: 'Door'}}},
  ],
])('a scene %s', (_case, {data, item}) => {
  const entry = parseAction({type: 'scene', content: 'Create?', sceneData: data})
  // The kind is the same in every case, so a scene without links is still a `linkGroups` item that
  // carries its `scene` details.
  expect(entry).toMatchObject({items: [{kind: 'linkGroups', ...item}]})
})
