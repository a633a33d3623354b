import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Frame} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

/** Opens the agent with a question, which the simulated cloud knows. */
async function ask(searchWord: string) {
  const opened = await openPhone(`?open=ZUZedoz/MVAgentPage&ext=${JSON.stringify({searchWord})}`)
  const calls = (path: string) =>
    opened.page.evaluate(path => phone.calls.filter(call => call.path === path).map(({params}) => params), path)
  const lastRequest = () =>
    opened.page.evaluate(() => phone.requests.findLast(({method}) => method.endsWith('sseChatV1'))?.data)
  return {...opened, chat: await opened.front(), calls, lastRequest}
}
const text = (frame: Frame, name: string) => frame.getByText(name, {exact: true}).first()

test('links lead to other plug-ins and web pages, and say when a device is gone', async () => {
  const {page, chat, calls, expectNoErrors} = await ask('links')
  await text(chat, 'Device settings').click()
  await expect.poll(() => calls('common/startModule')).toMatchObject([{ext: {deviceId: expect.any(String)}}])
  await page.evaluate(() => phone.back())
  await text(chat, 'Deleted device').click()
  await text(chat, 'This device does not exist.').waitFor()
  await text(chat, 'Web page').click()
  await expect.poll(() => calls('common/webview')).toHaveLength(1)
  await expectNoErrors()
})

test('a plan goes on task by task, and an answer can be rated again', async () => {
  const {page, chat, lastRequest, expectNoErrors} = await ask('plan')
  await text(chat, '3、Close the blinds').waitFor()
  await text(chat, 'Continue').click()
  await text(chat, 'The lights are off.').waitFor()
  expect(await lastRequest()).toMatchObject({queryText: 'Turn the lights off', planId: 'evening', currentTaskIndex: 2})

  const newest = (name: string) => chat.locator(`[aria-label="${name}"]:not([aria-disabled=true])`)
  await newest('Useful').click()
  await newest('Not useful').click()
  const scores = () =>
    page.evaluate(() =>
      phone.requests
        .filter(({method}) => method.endsWith('updateQAFeedback'))
        .map(({data}) => (data as {score: number}).score),
    )
  await expect.poll(scores).toEqual([1, 0])
  await expectNoErrors()
})

test('a long press copies an answer, without its tables', async () => {
  const {page, chat, expectNoErrors} = await ask('markdown')
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await chat.getByRole('button', {name: 'Useful', exact: true}).waitFor()
  await chat.getByText('Open the app').click({delay: 800})
  await chat.getByRole('button', {name: 'Copy'}).last().click()
  await text(chat, 'Copied to the clipboard').waitFor()
  const copied = await chat.evaluate(() => navigator.clipboard.readText())
  expect(copied).toContain('line two with bold and code')
  expect(copied).not.toMatch(/\||KIT-100/)
  await expectNoErrors()
})

test('a device is found in the sheet of its list; afterwards the list is dead', async () => {
  const {chat, lastRequest, expectNoErrors} = await ask('lights')
  await text(chat, 'More Device').click()
  await chat.getByPlaceholder('Search for name/model').fill('kit')
  await text(chat, 'Camera 7').click()
  await text(chat, 'Done.').waitFor()
  const request = await lastRequest()
  expect(request).toMatchObject({subjectInfo: {list: [{deviceName: 'Camera 7'}]}, selected: true, batchExecute: false})
  expect(await chat.getByText('lights').count()).toBe(1)
  expect(await chat.getByRole('button', {name: /Garden/}).isDisabled()).toBe(true)
  await expectNoErrors()
})
