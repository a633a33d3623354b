import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {scenes} from '@app/workbench/cloud/scenes/data/scenes'
import {createInvalidVariants} from '@app/workbench/test/createInvalidVariants'
import {beforeAll, describe, expect, test} from 'vitest'
import {getActionPropertiesList} from '../../common/device/properties'
import {getActionIcon, getSceneImage} from '../../common/scene/getSceneImage'
import {formatPeriod} from '../../common/time/effectivePeriod'
import {formatActionSettings} from '../rules/formatActionSettings'
import {formatDelay} from '../rules/formatDelay'
import {getActionSummary, isNonDeviceAction} from '../rules/getActionSummary'
import {getConditionSummary} from '../rules/getConditionSummary'
import {getStatusDestination} from '../scope/getStatusDestination'
import {createSceneDraft} from './createSceneDraft'
import {getActionDestination, getConditionDestination} from './itemDestinations'
import type {SceneDraft} from './sceneDraft'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

/** Returns all texts that the editor shows, at any depth. */
const getTexts = ({name, conditionList, statusConditionList, actionList, effectiveTime}: SceneDraft) => [
  name,
  conditionList.map(item => getConditionSummary(item, 'trigger')),
  statusConditionList.map(item => getConditionSummary(item, 'status')),
  actionList.map(item =>
    isNonDeviceAction(item) ? getActionSummary(item, 'Home') : [item.entityName, formatActionSettings(item)],
  ),
  actionList.map(item => formatDelay(item.delay, true)),
  formatPeriod(effectiveTime),
]

function findImages({picture, actionList}: SceneDraft) {
  getSceneImage(picture)
  getActionPropertiesList(actionList).forEach(getActionIcon)
}

/** Finds the screens that open when the user taps the rows. */
function findDestinations(draft: SceneDraft) {
  for (const item of draft.conditionList) getConditionDestination(item, draft.smartType)
  for (const item of draft.statusConditionList) getStatusDestination(item)
  for (const item of draft.actionList) getActionDestination(item, draft)
}

/**
 * Returns the texts that contain a missing value or an object, such as "NaN%", and numbers in place of texts. Searches
 * arrays and objects at any depth.
 */
function findUnreadable(value: unknown): unknown[] {
  if (typeof value === 'object' && value !== null) return Object.values(value).flatMap(findUnreadable)
  const isUnreadable = typeof value === 'number' || /NaN|undefined|null|\[object/.test(String(value ?? ''))
  return isUnreadable ? [value] : []
}

/** Opens copies of a scene with an invalid value in one place. `json` is the copy itself. */
const openInvalidVariants = (scene: object) =>
  [...createInvalidVariants(scene)].map(record => ({
    json: JSON.stringify(record),
    draft: createSceneDraft(record, {isFromAgent: false, zone: 'here'}),
  }))

describe.each(scenes.map(scene => [scene.name, scene] as const))('"%s", with any invalid field,', (_name, scene) => {
  test('can be shown and opened', () => {
    for (const {json, draft} of openInvalidVariants(scene)) {
      expect(() => getTexts(draft), json).not.toThrow()
      expect(() => findImages(draft), json).not.toThrow()
      expect(() => findDestinations(draft), json).not.toThrow()
    }
  })

  test('has readable texts', () => {
    for (const {json, draft} of openInvalidVariants(scene)) expect(findUnreadable(getTexts(draft)), json).toEqual([])
  })
})
