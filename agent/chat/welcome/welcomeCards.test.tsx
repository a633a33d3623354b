import {initI18n} from '@app/runtime/i18n/initI18n'
import {agentTables} from '@app/texts/agent/tables'
import {openTestChat} from '@app/workbench/test/openTestChat'
import {renderInChat} from '@app/workbench/test/renderInChat'
import {fireEvent, screen} from '@testing-library/react'
import {beforeAll, expect, test} from 'vitest'
import type {CardName} from '../conversation/entries'
import {getGradientSegments} from './getGradientSegments'
import {WelcomeCard} from './WelcomeCard'

beforeAll(() => initI18n({tables: agentTables}, 'en'))

const questions = (count: number) => Array.from({length: count}, (_, at) => ({question: `Question ${at + 1}`}))
const humanAgentQuestion = {question: 'Talk to someone', toolName: 'routeCustomerService'}

async function showCard(card: CardName, given: readonly {question: string; toolName?: string}[]) {
  const {conversation} = await openTestChat()
  renderInChat(conversation, <WelcomeCard card={card} questions={given} />)
  return conversation
}
const getShownQuestions = () => screen.queryAllByText(/^(Question|Talk)/).map(({textContent}) => textContent)
const getQuestionNumbers = () => getShownQuestions().map(text => Number(text?.split(' ')[1]))

test('shows the questions page by page, fills up the last page, and sends a tapped question', async () => {
  const conversation = await showCard('accountManagement', questions(6))
  expect(getQuestionNumbers()).toEqual([1, 2, 3, 4])
  const refresh = () => fireEvent.click(screen.getByText('Refresh'))
  refresh()
  expect(getQuestionNumbers()).toEqual([5, 6, 1, 2])
  fireEvent.click(screen.getByText('Question 6'))
  expect(conversation.getState().entries).toMatchObject([{kind: 'waiting'}, {ask: {content: 'Question 6'}}])
})

test.each([
  ['deviceSetting', 4, 4, false],
  ['deviceSetting', 9, 4, true],
  ['commonFunction', 5, 4, true],
  ['customerService', 10, 10, false],
  ['customerService', 11, 10, true],
] as const)('a %s card with %d ordinary questions shows %d at a time', async (card, count, visible, canRefresh) => {
  await showCard(card, [humanAgentQuestion, ...questions(count)].slice(card === 'customerService' ? 0 : 1))
  expect(getShownQuestions()).toHaveLength(visible)
  expect(screen.queryByText('Refresh') !== null).toBe(canRefresh)
  if (card === 'customerService') expect(getShownQuestions().at(-1)).toBe('Talk to someone')
})

test.each([
  ['Hé you', false, 6],
  ['สวัสดี', false, 4],
  ['كيف يمكنني المساعدة', true, 3],
])('colors "%s" from end to end without splitting letters', (text, isRTL, count) => {
  const pieces = getGradientSegments(text, ['#ff0000', '#0000ff'], isRTL)
  expect(pieces).toHaveLength(count)
  expect(pieces.map(piece => piece.text).join('')).toBe(text)
  expect([pieces[0]?.color, pieces.at(-1)?.color]).toEqual(['rgb(255, 0, 0)', 'rgb(0, 0, 255)'])
})
