import {
  buildPageQuery,
  button,
  text as exact,
  getHostCalls,
  getRequests,
  press,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

/** Opens the agent with a question that the simulated server can answer. */
async function openWithQuestion(searchWord: string) {
  const opened = await openPhone(buildPageQuery('ZUZedoz/MVAgentPage', {searchWord}))
  const lastQuestion = async () => (await getRequests(opened.page, 'ai.agent.sseChatV1')).at(-1)
  return {...opened, chat: await opened.front(), lastQuestion}
}
const text = (frame: Frame, name: string) => exact(frame, name).first()

test('links open other plug-ins and web pages, or report that a device no longer exists', async () => {
  const {page, chat, expectNoErrors} = await openWithQuestion('links')
  await press(text(chat, 'Device settings'))
  await expect
    .poll(() => getHostCalls(page, 'common/startModule'))
    .toMatchObject([{ext: {deviceId: expect.any(String)}}])
  await page.evaluate(() => phone.back())
  await press(text(chat, 'Deleted device'))
  await text(chat, 'This device does not exist.').waitFor()
  await press(text(chat, 'Web page'))
  await expect.poll(() => getHostCalls(page, 'common/webview')).toHaveLength(1)
  await expectNoErrors()
})

test('continues a plan with its next task, and lets the user change a rating', async () => {
  const {page, chat, lastQuestion, expectNoErrors} = await openWithQuestion('plan')
  await text(chat, '3. Close the blinds').waitFor()
  await press(text(chat, 'Continue'))
  await text(chat, 'The lights are off.').waitFor()
  expect(await lastQuestion()).toMatchObject({queryText: 'Turn the lights off', planId: 'evening', currentTaskIndex: 2})

  const newest = (name: string) => chat.locator(`[aria-label="${name}"]:not([aria-disabled=true])`)
  await press(newest('Useful'))
  await press(newest('Not useful'))
  await expect.poll(() => getRequests(page, 'ai.agent.updateQAFeedback')).toMatchObject([{score: 1}, {score: 0}])
  await expectNoErrors()
})

test('a long press copies an answer, without its tables', async () => {
  const {page, chat, expectNoErrors} = await openWithQuestion('markdown')
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await button(chat, 'Useful').waitFor()
  await chat.getByText('Open the app').click({delay: 800})
  await press(button(chat, 'Copy').last())
  await text(chat, 'Copied to the clipboard').waitFor()
  const copied = await chat.evaluate(() => navigator.clipboard.readText())
  expect(copied).toContain('line two with bold and code')
  expect(copied).not.toMatch(/\||KIT-100/)
  await expectNoErrors()
})

test('sends a device picked in the search sheet, and disables the list afterwards', async () => {
  const {chat, lastQuestion, expectNoErrors} = await openWithQuestion('lights')
  await press(text(chat, 'More Devices'))
  await chat.getByPlaceholder('Search for name/model').fill('kit')
  await press(text(chat, 'Camera 7'))
  await text(chat, 'Done.').waitFor()
  const request = await lastQuestion()
  expect(request).toMatchObject({subjectInfo: {list: [{deviceName: 'Camera 7'}]}, selected: true, batchExecute: false})
  expect(await chat.getByText('lights').count()).toBe(1)
  expect(await chat.getByRole('button', {name: /Garden/}).isDisabled()).toBe(true)
  await expectNoErrors()
})

test('keeps the search text while the page of a device is open, and clears it when the sheet is reopened', async () => {
  const {page, chat} = await openWithQuestion('open')
  const field = chat.getByPlaceholder('Search for name/model')
  await press(text(chat, 'More Devices'))
  await field.fill('kit')
  await press(exact(chat, 'Camera 7').last())
  await field.waitFor({state: 'detached'})
  await page.evaluate(() => phone.back())
  await field.waitFor()
  expect(await field.inputValue()).toBe('kit')
  await page.evaluate(() => phone.back())
  await field.waitFor({state: 'detached'})
  await press(text(chat, 'More Devices'))
  expect(await field.inputValue()).toBe('')
})
