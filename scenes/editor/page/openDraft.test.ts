import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {scenes} from '@app/workbench/cloud/scenes/data/scenes'
import {beforeAll, expect, test} from 'vitest'
import {getActionPropertiesList} from '../../common/device/properties'
import {actionPicture, scenePicture} from '../../common/scene/scenePicture'
import {periodText} from '../../common/time/effectivePeriod'
import type {SceneInfo} from '../../core/types'
import {actionSummary, isSceneAction} from '../rules/actionSummary'
import {conditionText} from '../rules/conditionText'
import {delayText} from '../rules/delayText'
import {deviceLines} from '../rules/deviceLines'
import {statusDestination} from '../scope/statusDestination'
import {actionDestination, conditionDestination} from './itemRoutes'
import {openDraft} from './openDraft'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

/** Yields copies of a value, each with an invalid value in one place. */
function* oddly(value: unknown): Generator<unknown> {
  yield* [null, 7, 'text', true, {}, {uri: 7}, [null]]
  if (typeof value !== 'object' || value === null) return
  for (const [name, field] of Object.entries(value))
    for (const odd of oddly(field))
      yield Array.isArray(value) ? value.map((item, at) => (String(at) === name ? odd : item)) : {...value, [name]: odd}
}

/** Runs the code that displays a scene and that opens its rows. Returns all displayed texts. */
function use(record: unknown): unknown[] {
  const draft = openDraft(record, {isFromAgent: false, zone: 'here'})
  const {conditionList, statusConditionList, actionList, smartType} = draft
  const texts = [
    draft.name,
    ...conditionList.map(item => conditionText(item, 'trigger')),
    ...statusConditionList.map(item => conditionText(item, 'status')),
    ...actionList.map(item =>
      isSceneAction(item) ? actionSummary(item, 'Home') : [item.entityName, deviceLines(item)],
    ),
    ...actionList.map(item => delayText(item.delay, true)),
    periodText(draft.effectiveTime),
  ]
  scenePicture(draft.picture)
  getActionPropertiesList(actionList).forEach(actionPicture)
  for (const item of conditionList) conditionDestination(item, smartType)
  statusConditionList.forEach(statusDestination)
  for (const item of actionList) actionDestination(item, draft)
  return leaves(texts)
}

const leaves = (value: unknown): unknown[] =>
  typeof value === 'object' && value !== null ? Object.values(value).flatMap(leaves) : [value]

test.each(scenes.map(scene => [scene.name, scene as unknown as SceneInfo]))(
  '"%s" can be displayed and opened whichever of its fields is invalid',
  (_name, scene) => {
    for (const record of oddly(scene)) {
      let said: unknown[] = []
      expect(() => (said = use(record)), JSON.stringify(record)).not.toThrow()
      const wrong = said.filter(one => typeof one === 'number' || /NaN|undefined|null|\[object/.test(String(one ?? '')))
      expect(wrong, JSON.stringify(record)).toEqual([])
    }
  },
)
