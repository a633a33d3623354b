import {openTestChat} from '@app/workbench/test/openTestChat'
import {renderInChat} from '@app/workbench/test/renderInChat'
import {fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {AnswerChips} from './AnswerChips'

/** Error code of the host when the user has canceled. */
const CANCELED = -995
const SEARCH_PAGE = 'message/gotoAiSearch'

async function renderChip(chip: {answer: string; toolName?: string; url?: string}) {
  const chat = await openTestChat()
  renderInChat(chat.conversation, <AnswerChips chips={[chip]} plan={undefined} disabled={false} />)
  return {...chat, getQuestions: () => chat.turns.map(({request}) => request.queryText)}
}

test('sends a reply without a link as a question', async () => {
  const {turns} = await renderChip({answer: 'Yes', toolName: 'rate'})
  fireEvent.click(screen.getByText('Yes'))
  expect(turns[0]?.request).toMatchObject({queryText: 'Yes', toolName: 'rate', selected: true})
})

test('opens the link of a reply in the host app', async () => {
  const {phone, getQuestions} = await renderChip({answer: 'Search', url: SEARCH_PAGE})
  fireEvent.click(screen.getByText('Search'))
  await expect.poll(() => phone.calls(SEARCH_PAGE)).toMatchObject([{success: true}])
  expect(getQuestions()).toEqual([])
})

test("sends a reply as a question if the host can't open its link", async () => {
  const {getQuestions} = await renderChip({answer: 'Search', url: 'nothing/known'})
  fireEvent.click(screen.getByText('Search'))
  await expect.poll(getQuestions).toEqual(['Search'])
})

test("doesn't send a reply as a question if the user has canceled in the host", async () => {
  const {phone, getQuestions} = await renderChip({answer: 'Search', url: SEARCH_PAGE})
  phone.refuseNextCall({code: CANCELED, path: SEARCH_PAGE})
  fireEvent.click(screen.getByText('Search'))
  await expect.poll(() => phone.calls(SEARCH_PAGE)).toMatchObject([{success: false}])
  expect(getQuestions()).toEqual([])
})

test("doesn't send a reply as a question if the user has asked another one in the meantime", async () => {
  const {phone, conversation, getQuestions} = await renderChip({answer: 'Search', url: SEARCH_PAGE})
  phone.refuseNextCall({path: SEARCH_PAGE})
  fireEvent.click(screen.getByText('Search'))
  conversation.send({content: 'Why?'})
  await expect.poll(() => phone.calls(SEARCH_PAGE)).toMatchObject([{success: false}])
  expect(getQuestions()).toEqual(['Why?'])
})
