import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {RecommendSceneSupportType} from '../common/scene/recommendTypeTables'
import {getTimeZoneName} from '../common/time/localTime'
import type {SmartType} from '../core/types'
import type {TemplateDraft} from './templateDraft'
import {HomeAction, SCHEDULE_TYPE, type TypeGroup} from './templateGroups'

export interface TemplateRef {
  smartType: SmartType
  recommendSceneType: number
  familyId: string
}

/** Home mode actions of the templates that have one, by `recommendSceneType`. */
const homeActions: Record<SmartType, Record<number, number | undefined>> = {
  scene: {21: HomeAction.Away, 22: HomeAction.Disarmed},
  auto: {19: HomeAction.Away, 20: HomeAction.Disarmed},
}

const hasSchedule = ({conditions}: TemplateDraft): boolean => conditions.some(({type}) => type === SCHEDULE_TYPE)

/** Whether to show the effective period. An automation that runs on a schedule doesn't need one. */
export const shouldShowPeriod = (draft: TemplateDraft): boolean =>
  draft.conditions.length > 0 && draft.actions.length > 0 && !hasSchedule(draft)

/**
 * Whether the scene can be created. Unless it sets the home mode, the user must have edited the template, because the
 * server's preselection alone isn't enough.
 */
export function canBuild({smartType, recommendSceneType}: TemplateRef, draft: TemplateDraft): boolean {
  if (homeActions[smartType][recommendSceneType]) return true
  const isStarted = smartType === 'scene' || hasSchedule(draft) || isAnySelected(draft.conditions)
  return draft.edited && isAnySelected(draft.actions) && isStarted
}

const isAnySelected = (groups: TypeGroup[]) => groups.some(({selectedDevices}) => selectedDevices.length > 0)

/** Builds the request that creates the scene. */
export function buildRequest({smartType, recommendSceneType, familyId}: TemplateRef, draft: TemplateDraft) {
  const {local_nameKey, local_iconKey} = RecommendSceneSupportType[recommendSceneType] ?? {}
  const homeAction = homeActions[smartType][recommendSceneType]
  const common = {
    recommendSceneType,
    familyId,
    name: local_nameKey ? t(local_nameKey) : '',
    icon: local_iconKey ?? '',
    devices: [...(homeAction ? [{actionType: homeAction}] : []), ...toActionDevices(draft.actions)],
  }
  if (smartType === 'scene') return {...common, showHomePage: draft.showHomePage}
  return {
    ...common,
    precondition: {effectiveTime: draft.effectiveTime},
    condDevices: draft.conditions.flatMap(({type, selectedDevices}) =>
      selectedDevices.map(({deviceId, productId}) => ({deviceId, productId, conditionType: type})),
    ),
    ...(hasSchedule(draft) && {condTiming: draft.condTiming}),
    ...(!isMainland() && {areaName: getTimeZoneName()}),
  }
}

const toActionDevices = (groups: TypeGroup[]) =>
  groups.flatMap(({type, selectedDevices}) =>
    selectedDevices.map(device => ({
      deviceId: device.deviceId,
      productId: device.productId,
      channelId: device.channelId || '0',
      actionType: type,
      parentDeviceId: device.parentDeviceId ?? '',
      parentProductId: device.parentProductId ?? '',
      rid: device.rid ?? '',
      acid: device.acid ?? '',
      ptzChn: device.ptzChn ?? '',
      multiView: device.multiView ?? '',
    })),
  )
