import type {Fields} from '../types'
import {mediaHost, type SampleAnswer} from './sampleAnswers'
import type {AgentEntities} from './toAgentEntities'

export type HistoryRecord = {id: string; type: 'USER' | 'AI'; score: number | null} & Fields

const buildClarification = (paramType: string, list: Fields[], actionType = 'turnOn') => ({
  type: 'clarify',
  content: 'Which one?',
  clarifyData: {paramType, actionType, list},
})

/** Returns sample answers in the formats of earlier agent versions. */
const buildLegacyAnswers = ({devices, homes, scenes}: AgentEntities): Fields[] => [
  {type: 'text', content: 'Two of your cameras are offline.'},
  {type: 'action', actionData: {deviceName: 'Lamp', content: 'is on', detail: 'Brightness: 80%'}},
  buildClarification('deviceInfo', devices),
  buildClarification('familyInfo', homes),
  buildClarification('sceneInfo', scenes),
  buildClarification('deviceInfo', devices.slice(0, 6), 'route'),
  {
    type: 'route',
    content: 'You can change that here:',
    contents: [{content: 'Settings', urlRoute: {text: 'Open', url: 'rn://about/AboutList'}}],
  },
  {
    type: 'message',
    content: 'A cat, then a CAT',
    messageData: {
      content: 'A cat, then a CAT',
      target: 'Cat',
      contents: [
        {deviceName: 'Garden', content: '2 events', urlRoute: {text: 'Show', url: 'rn://MessageCenter/AlarmReport'}},
        {content: 'No events at the front door'},
      ],
      showTip: true,
    },
  },
  {
    type: 'richMsg',
    mediaList: [
      {type: 'text', content: ['To restart the camera, unplug it.', 'Wait 10 seconds, then plug it in again.']},
      {type: 'image', content: ['camera', 'home-card', 'lamp'].map(name => `${mediaHost}/media/${name}.png`)},
      {type: 'video', content: [`${mediaHost}/media/sample.mp4`]},
      {type: 'route', route: {type: 'h5', url: 'https://example.org', content: 'Learn more'}},
    ],
  },
  {
    type: 'kefuText',
    customerResult: {
      msgType: 'richText',
      host: mediaHost,
      content: '<p>To reset the camera, press the <b>reset</b> button.</p>',
      answerList: ['That worked', 'Live Agent'],
    },
  },
  {type: 'kefuText', customerResult: {msgType: 'markdown', content: '**Press and hold** the button for 10 seconds.'}},
  {
    type: 'scene',
    content: 'Matching devices:',
    sceneData: {canCreate: true, deviceName: 'Door', condition: 'opened', clarifyData: {list: devices.slice(0, 2)}},
  },
  {
    type: 'scene',
    content: '',
    sceneData: {canCreate: false, deviceName: 'Door', urlRoute: {text: 'See sensors', url: 'rn://about/AboutList'}},
  },
]

const buildAnswers = (entities: AgentEntities, samples: SampleAnswer[]): Fields[] => [
  ...buildLegacyAnswers(entities).map(result => ({resultType: 'action', result: JSON.stringify(result)})),
  {
    resultType: 'choice',
    result: JSON.stringify({
      message: 'Which one?',
      choices: [{description: 'The first one'}, {description: 'The second one'}],
    }),
  },
  ...samples
    .filter(({result}) => result !== undefined)
    .map(({result}) => ({resultType: 'agent', agent: true, result: JSON.stringify(result)})),
  {resultType: 'action', result: '{broken'},
  // Hidden question in place of an answer.
  {type: 'USER', message: 'A question that was never shown', agent: true, visible: false},
]

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
const ages = [MINUTE, 15 * MINUTE, DAY, 40 * DAY, 400 * DAY]

/** Returns the time that has passed since a message. Every ten messages, there is a longer gap. */
function getMessageAge(index: number): number {
  const ageIndex = Math.min(Math.floor(index / 10), ages.length - 1)
  const age = ages[ageIndex] ?? 0
  return age + index * 3 * MINUTE
}

/**
 * Creates the chat history, newest first, so that each answer precedes its question. The messages are between a minute
 * and over a year old.
 */
export function createChatHistory(entities: AgentEntities, samples: SampleAnswer[], now = Date.now()): HistoryRecord[] {
  const answers = buildAnswers(entities, samples)
  const messages = answers.flatMap((answer, index) => [
    answer,
    {type: 'USER', message: `Question ${answers.length - index}`},
  ])
  return messages.map((message, index) => ({
    id: `h${index}`,
    type: 'AI',
    msgType: 0,
    createTime: now - getMessageAge(index),
    score: [null, 1, 0][index % 3] ?? null,
    agent: false,
    ...message,
  }))
}
