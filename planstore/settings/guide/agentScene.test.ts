import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {agentScene} from './agentScene'

await initI18n({tables: planStoreTables}, 'en-US')

const groups = (...names: unknown[]) => names.map(eventGroup => ({eventGroup}))

test.each([
  [
    'event groups without a translation are left out',
    {location: 'STORE_MONITORING', eventGroups: [...groups('CHILD_EVENT_GROUP', 'NEW', 'PET_EVENT_GROUP'), null]},
    'Store',
    'Kids, Pet',
    /ai_agent_store/,
  ],
  [
    'a location unknown to this version',
    {location: 'ATTIC', eventGroups: groups('MIGRATION_FALLBACK_EVENT_GROUP')},
    'Other',
    'No key events have been set yet.',
    /ai_agent_other/,
  ],
  ['undefined agent data', undefined, '', 'No key events have been set yet.', /ai_agent_other/],
])('%s', (_case, agents, name, events, file) => {
  const scene = agentScene(agents)
  expect(scene.name).toBe(name)
  expect(scene.events).toBe(events)
  expect(scene.picture.uri).toMatch(file)
})
