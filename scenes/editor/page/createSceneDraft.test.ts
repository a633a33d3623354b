import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {scenes} from '@app/workbench/cloud/scenes/data/scenes'
import {beforeAll, expect, test} from 'vitest'
import {getActionPropertiesList} from '../../common/device/properties'
import {getActionIcon, getSceneImage} from '../../common/scene/getSceneImage'
import {formatPeriod} from '../../common/time/effectivePeriod'
import type {SceneInfo} from '../../core/types'
import {formatActionSettings} from '../rules/formatActionSettings'
import {formatDelay} from '../rules/formatDelay'
import {getActionSummary, isNonDeviceAction} from '../rules/getActionSummary'
import {getConditionSummary} from '../rules/getConditionSummary'
import {getStatusDestination} from '../scope/getStatusDestination'
import {createSceneDraft} from './createSceneDraft'
import {getActionDestination, getConditionDestination} from './itemDestinations'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

/** Yields copies of a value, each with an invalid value in one place. */
function* createInvalidVariants(value: unknown): Generator<unknown> {
  yield* [null, 7, 'text', true, {}, {uri: 7}, [null]]
  if (typeof value !== 'object' || value === null) return
  for (const [name, field] of Object.entries(value))
    for (const odd of createInvalidVariants(field))
      yield Array.isArray(value) ? value.map((item, at) => (String(at) === name ? odd : item)) : {...value, [name]: odd}
}

/** Runs the code that displays a scene and that opens its rows. Returns all displayed texts. */
function getDisplayedTexts(record: unknown): unknown[] {
  const draft = createSceneDraft(record, {isFromAgent: false, zone: 'here'})
  const {conditionList, statusConditionList, actionList, smartType} = draft
  const texts = [
    draft.name,
    ...conditionList.map(item => getConditionSummary(item, 'trigger')),
    ...statusConditionList.map(item => getConditionSummary(item, 'status')),
    ...actionList.map(item =>
      isNonDeviceAction(item) ? getActionSummary(item, 'Home') : [item.entityName, formatActionSettings(item)],
    ),
    ...actionList.map(item => formatDelay(item.delay, true)),
    formatPeriod(draft.effectiveTime),
  ]
  getSceneImage(draft.picture)
  getActionPropertiesList(actionList).forEach(getActionIcon)
  for (const item of conditionList) getConditionDestination(item, smartType)
  statusConditionList.forEach(getStatusDestination)
  for (const item of actionList) getActionDestination(item, draft)
  return leaves(texts)
}

const leaves = (value: unknown): unknown[] =>
  typeof value === 'object' && value !== null ? Object.values(value).flatMap(leaves) : [value]

test.each(scenes.map(scene => [scene.name, scene as unknown as SceneInfo]))(
  '"%s" can be displayed and opened whichever of its fields is invalid',
  (_name, scene) => {
    for (const record of createInvalidVariants(scene)) {
      let said: unknown[] = []
      expect(() => (said = getDisplayedTexts(record)), JSON.stringify(record)).not.toThrow()
      const wrong = said.filter(one => typeof one === 'number' || /NaN|undefined|null|\[object/.test(String(one ?? '')))
      expect(wrong, JSON.stringify(record)).toEqual([])
    }
  },
)
