import {initI18n} from '@app/runtime/i18n/initI18n'
import {agentTables} from '@app/texts/agent/tables'
import {openTestChat} from '@app/workbench/test/openTestChat'
import {renderInChat} from '@app/workbench/test/renderInChat'
import {fireEvent, screen} from '@testing-library/react'
import {beforeAll, expect, test} from 'vitest'
import type {CardName, CardQuestion} from '../conversation/entries'
import {WelcomeCard} from './WelcomeCard'

beforeAll(() => initI18n({tables: agentTables}, 'en'))

/** Creates "Question 1", "Question 2" and so on. */
const createQuestions = (count: number): CardQuestion[] =>
  Array.from({length: count}, (_, index) => ({question: `Question ${index + 1}`}))

async function showCard(card: CardName, questions: readonly CardQuestion[]) {
  const chat = await openTestChat()
  renderInChat(chat.conversation, <WelcomeCard card={card} questions={questions} />)
  return chat
}
const getShownQuestions = () => screen.queryAllByText(/^Question/).map(({textContent}) => textContent)

test('shows the questions page by page, and fills up the last page with the first questions', async () => {
  await showCard('accountManagement', createQuestions(6))
  expect(getShownQuestions()).toEqual(['Question 1', 'Question 2', 'Question 3', 'Question 4'])
  fireEvent.click(screen.getByText('Refresh'))
  expect(getShownQuestions()).toEqual(['Question 5', 'Question 6', 'Question 1', 'Question 2'])
})

test('sends a tapped question', async () => {
  const {turns} = await showCard('accountManagement', createQuestions(3))
  fireEvent.click(screen.getByText('Question 2'))
  expect(turns[0]?.request.queryText).toBe('Question 2')
})

const pageSizes = [
  ['deviceSetting', 4],
  ['commonFunction', 4],
  ['customerService', 10],
] as const

test.each(pageSizes)(
  'a %s card shows up to %i questions, and a refresh button if there are more',
  async (card, pageSize) => {
    await showCard(card, createQuestions(pageSize + 1))
    expect(getShownQuestions()).toHaveLength(pageSize)
    expect(screen.getByText('Refresh')).toBeTruthy()
  },
)

test.each(pageSizes)('a %s card with %i questions has no refresh button', async (card, pageSize) => {
  await showCard(card, createQuestions(pageSize))
  expect(getShownQuestions()).toHaveLength(pageSize)
  expect(screen.queryByText('Refresh')).toBeNull()
})

const humanAgentQuestion = {question: 'Question for a person', toolName: 'routeCustomerService'}

test('always shows the question that leads to customer service, in the last place', async () => {
  await showCard('customerService', [humanAgentQuestion, ...createQuestions(11)])
  expect(getShownQuestions()).toHaveLength(10)
  expect(getShownQuestions().at(-1)).toBe('Question for a person')
})

test("doesn't count the question that leads to customer service for the refresh button", async () => {
  await showCard('customerService', [humanAgentQuestion, ...createQuestions(10)])
  expect(screen.queryByText('Refresh')).toBeNull()
})
