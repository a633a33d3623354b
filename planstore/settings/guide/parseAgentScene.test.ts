import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {expect, test} from 'vitest'
import {parseAgentScene} from './parseAgentScene'

await initI18n({tables: planStoreTables}, 'en-US')

const groups = (...names: unknown[]) => names.map(eventGroup => ({eventGroup}))

test.each([
  [
    'leaves out event groups without a translation',
    {location: 'STORE_MONITORING', eventGroups: [...groups('CHILD_EVENT_GROUP', 'NEW', 'PET_EVENT_GROUP'), null]},
    'Store',
    'Kids, Pet',
    /ai_agent_store/,
  ],
  [
    'names an unknown location "Other"',
    {location: 'ATTIC', eventGroups: groups('MIGRATION_FALLBACK_EVENT_GROUP')},
    'Other',
    'No key events have been set yet.',
    /ai_agent_other/,
  ],
  [
    'returns an empty name if there is no agent data',
    undefined,
    '',
    'No key events have been set yet.',
    /ai_agent_other/,
  ],
])('%s', (_case, agents, name, events, file) => {
  const scene = parseAgentScene(agents)
  expect(scene.name).toBe(name)
  expect(scene.events).toBe(events)
  expect(scene.image.uri).toMatch(file)
})
