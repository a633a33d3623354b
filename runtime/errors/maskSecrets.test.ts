/*
 * Checks that secrets are masked wherever a record may hold them, and that everything else
 * survives unchanged. The word `hunter2` stands for the secret throughout, so one search of the
 * serialized result covers every shape of input.
 */
import {expect, test} from 'vitest'
import {maskSecrets} from './maskSecrets'

/**
 * Pairs a secret with a harmless field, so that tests can tell masking one field from dropping the
 * whole object.
 */
const login = {password: 'hunter2', host: 'a.example'}
/**
 * `encodeURI` escapes quotes and brackets but leaves colons and commas, so this value is only
 * partly encoded, unlike those made with `encodeURIComponent` below.
 */
const devices = encodeURI(JSON.stringify([{deviceId: 'd1', encryptSecret: 'hunter2'}]))

test.each([
  ['a field', login],
  ['a nested field', {config: {accounts: [{devicePassword: 'hunter2'}]}}],
  ['a JSON string', {reqData: JSON.stringify(login)}],
  ['a JSON string inside a JSON string', {error_message: JSON.stringify(JSON.stringify(login))}],
  ['JSON after plain text', {msg: `could not send ${JSON.stringify({payInfo: {key: 'hunter2'}})}`}],
  ['truncated JSON', {msg: `Unexpected end: ${JSON.stringify(login).slice(0, -3)}`}],
  ['a URL', {url: 'https://a.example/pay?id=1&token=hunter2&lang=en'}],
  ['a bridge call with an encoded array', {url: `media/cloudSpacePassword?devices=${devices}`}],
  ['a key-value pair inside another one', 'x=password=hunter2'],
  ['encoded JSON after a percent sign', `left=5% devices=${encodeURIComponent(JSON.stringify(login))}`],
  ['a URL inside a URL', `url=${encodeURIComponent('https://a.example?token=hunter2')}`],
  ['a quoted string', 'The password: "hunter2"'],
  ['a signature header', {headers: {'x-pcs-signature': 'hunter2'}}],
  ["a buyer's data", {data: {customerFullName: 'hunter2', customerEmail: 'hunter2', fullName: 'hunter2'}}],
  ['a billing address', {reqParam: JSON.stringify({data: {streetAddress: 'hunter2', country: 'US'}})}],
  ['a question to the agent', {reqData: JSON.stringify({data: {chatId: '1', queryText: 'hunter2'}})}],
  ['an answer to the agent', {reqData: JSON.stringify({params: {selectedAnswerOption: {answer: 'hunter2'}}})}],
  ['a payment card', {reqParam: JSON.stringify({data: {cardNo: 'hunter2', expYear: 'hunter2'}})}],
])('hides the secret in %s', (_case, record) => {
  // Both checks are needed: the first alone would also pass if the field had simply been dropped.
  const cleaned = JSON.stringify(maskSecrets(record))
  expect(cleaned).not.toContain('hunter2')
  expect(cleaned).toContain('***')
})

/** Far more than masking takes on a busy machine, but less than a search that slows down with each letter. */
const MAX_DURATION_MS = 5000

// Parsing and writing the first string again would turn its integer into 12345678901234567000, so
// text without secrets must be returned as it came. The long strings guard the name pattern's
// start condition and the limit on nested encodings.
test.each([
  ['JSON with an integer that would lose precision', '{"deviceId": 12345678901234567890, "name": "Door"}'],
  ['URLs without secrets', 'device/getDeviceInfo?did=a%20b&pid=1'],
  ['very long words without slowing down', 'a1'.repeat(25_000)],
  ['web pages received instead of a response', '<a href=/b class=c>d</a>'.repeat(20_000)],
  ['strings that were encoded many times', `${'a='.repeat(20_000)}%${'25'.repeat(20_000)}`],
  ['names that only sound secret', {cardType: 'gold', rn_name: 'a', url: '/GetRecordByToken', isTest: true, at: null}],
])(
  'keeps %s',
  (_case, value) => {
    expect(maskSecrets(value)).toEqual(value)
  },
  MAX_DURATION_MS,
)

test('keeps the other fields of a record', () => {
  // The string is parsed, masked and written again, so it must still be valid JSON.
  expect(maskSecrets({reqData: JSON.stringify(login)})).toEqual({reqData: '{"password":"***","host":"a.example"}'})
})

test('handles a record that contains itself', () => {
  const record: Record<string, unknown> = {name: 'a'}
  // Without the list of ancestors, masking would follow this reference forever.
  record.self = record
  expect(maskSecrets(record)).toEqual({name: 'a', self: '[circular]'})
})
