import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {parseAgentScene} from './parseAgentScene'

await initI18n({tables: planStoreTables}, 'en-US')

const noEvents = 'No key events have been set yet.'

test('names the location and the events that the agent watches for', () => {
  const eventGroups = [{eventGroup: 'CHILD_EVENT_GROUP'}, {eventGroup: 'PET_EVENT_GROUP'}]
  const scene = parseAgentScene({location: 'STORE_MONITORING', eventGroups})
  expect(scene).toMatchObject({name: 'Store', events: 'Kids, Pet'})
  expect(scene.image.uri).toMatch(/ai_agent_store/)
})

test.each([
  ['an unknown event group', {eventGroup: 'NEW'}],
  ['an event group that has no name for users', {eventGroup: 'MIGRATION_FALLBACK_EVENT_GROUP'}],
  ['an unreadable entry', null],
])('leaves out %s', (_case, entry) => {
  const eventGroups = [entry, {eventGroup: 'PET_EVENT_GROUP'}]
  expect(parseAgentScene({eventGroups}).events).toBe('Pet')
})

test.each([
  ['calls an unknown location "Other"', {location: 'ATTIC'}, 'Other'],
  ['returns an empty name without data about the agent', undefined, ''],
])('%s', (_title, agents, name) => {
  const scene = parseAgentScene(agents)
  expect(scene).toMatchObject({name, events: noEvents})
  expect(scene.image.uri).toMatch(/ai_agent_other/)
})
