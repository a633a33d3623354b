import {button, press, text} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

/** Question that the simulated agent answers quickly. */
const QUICK_QUESTION = 'no lines'
/** Search text that finds "Camera 7" by its model, "KIT-100". */
const MODEL_OF_CAMERA_7 = 'kit'

/** Opens the agent with a question. Its words select one of the simulated server's `sampleAnswers`. */
async function openWithQuestion(searchWord: string) {
  const phone = await openPhone()
  const chat = await phone.open('agent', 'MVAgentPage', {searchWord})
  const getLastQuestion = async () => (await phone.requests('ai.agent.sseChatV1')).at(-1)?.data
  return {phone, chat, getLastQuestion}
}

test('links open other plug-ins and web pages, or report that a device no longer exists', async () => {
  const {phone, chat} = await openWithQuestion('links')
  await press(text(chat, 'Device settings'))
  await expect
    .poll(() => phone.calls('common/startModule'))
    .toMatchObject([{params: {ext: {deviceId: expect.any(String)}}}])
  await phone.back()
  await press(text(chat, 'Deleted device'))
  await text(chat, 'This device does not exist.').waitFor()
  await press(text(chat, 'Web page'))
  await expect.poll(() => phone.calls('common/webview')).toHaveLength(1)
  await phone.expectNoErrors()
})

test('never runs scripts in an answer, or in its links', async () => {
  // This answer has a script and a link that would both set the document's title to "planted".
  const {phone, chat} = await openWithQuestion('manual')
  await press(text(chat, 'A bad link'))
  await press(text(chat, 'a good one'))
  await expect.poll(() => phone.calls('common/webview')).toMatchObject([{params: {url: 'https://example.org'}}])
  expect(await chat.first().evaluate(() => document.title)).not.toBe('planted')
  await phone.expectNoErrors()
})

test('continues a plan with its next task', async () => {
  const {phone, chat, getLastQuestion} = await openWithQuestion('plan')
  await text(chat, '3. Close the blinds').waitFor()
  await press(text(chat, 'Continue'))
  await text(chat, 'The lights are off.').waitFor()
  expect(await getLastQuestion()).toMatchObject({
    queryText: 'Turn the lights off',
    planId: 'evening',
    currentTaskIndex: 2,
  })
  await phone.expectNoErrors()
})

test('lets the user change a rating', async () => {
  const {phone, chat} = await openWithQuestion(QUICK_QUESTION)
  await press(button(chat, 'Useful'))
  await press(button(chat, 'Not useful'))
  await expect
    .poll(() => phone.requests('ai.agent.updateQAFeedback'))
    .toMatchObject([{data: {score: 1}}, {data: {score: 0}}])
  await phone.expectNoErrors()
})

test('a long press copies an answer, without its tables', async () => {
  const phone = await openPhone()
  await phone.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  const content = '# Battery\n\nCharge the **camera**.\n\n| Model | Days |\n|---|---|\n| KIT-100 | 90 |'
  // Turn off streaming, as the simulated server can't stream a given answer.
  await phone.cloud({
    answers: {
      'ai.agent.createChat': {chatId: 'c', agentStreamMode: false},
      'ai.agent.chat': {agentResult: [{type: 'markdown', data: {content}}]},
    },
  })
  const chat = await phone.open('agent', 'MVAgentPage', {searchWord: 'How long does the battery last?'})
  await button(chat, 'Useful').waitFor()
  await chat.getByText('Charge the').click({delay: 800})
  // The first button is below the answer, the second one in the bubble that the long press opens.
  await press(button(chat, 'Copy').nth(1))
  await text(chat, 'Copied to the clipboard').waitFor()
  const copiedText = await phone.page.evaluate(() => navigator.clipboard.readText())
  expect(copiedText).toContain('Charge the camera.')
  expect(copiedText).not.toMatch(/\||KIT-100/)
  await phone.expectNoErrors()
})

test('sends a device picked in the search sheet, and disables the list afterwards', async () => {
  const {phone, chat, getLastQuestion} = await openWithQuestion('lights')
  await press(text(chat, 'More Devices'))
  await chat.getByPlaceholder('Search for name/model').fill(MODEL_OF_CAMERA_7)
  await press(text(chat, 'Camera 7'))
  await text(chat, 'Done.').waitFor()
  expect(await getLastQuestion()).toMatchObject({
    subjectInfo: {list: [{deviceName: 'Camera 7'}]},
    selected: true,
    batchExecute: false,
  })
  // Picking a device adds no question to the chat.
  expect(await chat.getByText('lights').count()).toBe(1)
  const listedCamera = chat.getByRole('button', {name: /Garden/})
  expect(await listedCamera.isDisabled()).toBe(true)
  await phone.expectNoErrors()
})

test('keeps the search text while the page of a device is open, and clears it when the sheet is reopened', async () => {
  // The answer lists devices whose pages open after a tap.
  const {phone, chat} = await openWithQuestion('open')
  const field = chat.getByPlaceholder('Search for name/model')
  await press(text(chat, 'More Devices'))
  await field.fill(MODEL_OF_CAMERA_7)
  await press(text(chat, 'Camera 7'))
  await field.waitFor({state: 'detached'})
  await phone.back()
  await field.waitFor()
  expect(await field.inputValue()).toBe(MODEL_OF_CAMERA_7)
  await phone.back()
  await field.waitFor({state: 'detached'})
  await press(text(chat, 'More Devices'))
  expect(await field.inputValue()).toBe('')
})
