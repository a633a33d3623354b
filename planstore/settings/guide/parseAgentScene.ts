import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {type BusinessImageName, getBusinessImage} from '../../core/images/getBusinessImage'
import {parseRecords} from '../../core/records/fields'
import {businessText} from '../../core/texts/businessText'

const otherLocation = {name: 'multi_ctrl_select_switch_other', image: 'ai_agent_other'} as const

const scenesByLocation: Record<string, {name: string; image: BusinessImageName}> = {
  YARD_MONITORING: {name: 'znt_model_choose_scenes_garden_safety', image: 'AI_agent_yard_new'},
  ENTRANCE_MONITORING: {name: 'znt_model_choose_scenes_apartment_door', image: 'AI_agent_entrance_new'},
  STORE_MONITORING: {name: 'znt_model_choose_scenes_shop_safety', image: 'ai_agent_store'},
  INDOOR_MONITORING: {name: 'znt_model_choose_scenes_indoor', image: 'AI_agent_indoor_new'},
  MAIN_GATE_MONITORING: {name: 'znt_model_choose_scenes_house_gate', image: 'ai_agent_mian_gate_new'},
  OTHER: otherLocation,
  DOOR_BELL_LOCK: {
    name: 'home_manage_group_management_auto_group_doorbell_lock',
    image: 'AI_agent_entrance_new',
  },
}

/** Translation keys by event group. Others, such as `MIGRATION_FALLBACK_EVENT_GROUP`, aren't shown. */
const eventNameKeys: Record<string, string> = {
  ELDER_EVENT_GROUP: 'common_the_old_title',
  CHILD_EVENT_GROUP: 'znt_model_kids',
  PET_EVENT_GROUP: 'service.label.pet',
  INDOOR_EVENT_GROUP: 'znt_model_home_security',
  PACKAGE_EVENT_GROUP: 'service.label.parcel',
  VEHICLE_EVENT_GROUP: 'service.label.vehicle',
  YARD_EVENT_GROUP: 'znt_model_yard_security',
  GATE_EVENT_GROUP: 'znt_model_doorstep_security',
  STORE_EVENT_GROUP: 'znt_model_shop_security',
  CASHIER_EVENT_GROUP: 'cs_bank',
  SAFE_EVENT_GROUP: 'znt_model_overall_security',
}

const getEntry = <T>(table: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined

/** Returns the name and image of an agent's location, and the events that the agent watches for. */
export function parseAgentScene(agents: unknown) {
  const {location, eventGroups} = toRecord(agents) ?? {}
  const hasLocation = location !== undefined && location !== ''
  const scene = getEntry(scenesByLocation, parseString(location)) ?? otherLocation
  const eventNames = parseRecords(eventGroups)
    .map(({eventGroup}) => getEntry(eventNameKeys, parseString(eventGroup)))
    .filter(key => key !== undefined)
    .map(key => businessText(key))
  return {
    name: hasLocation ? businessText(scene.name) : '',
    image: getBusinessImage(scene.image),
    events: eventNames.join(getPunctuation().listComma) || businessText('service_scene_agent_no_focus_events'),
  }
}
export type AgentScene = ReturnType<typeof parseAgentScene>
