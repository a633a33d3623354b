import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {RecommendSceneSupportType} from '../common/scene/recommendTypeTables'
import {getTimeZoneName} from '../common/time/localTime'
import type {TemplateDraft} from './templateDraft'
import type {TypeGroup} from './templateGroups'
import {getHomeAction, hasSchedule, type TemplateRef} from './templateRules'

/** Builds the request that creates the scene. */
export function buildRequest(template: TemplateRef, draft: TemplateDraft) {
  const {smartType, recommendSceneType, familyId} = template
  const {local_nameKey, local_iconKey} = RecommendSceneSupportType[recommendSceneType] ?? {}
  const homeAction = getHomeAction(template)
  const homeActions = homeAction === undefined ? [] : [{actionType: homeAction}]
  const common = {
    recommendSceneType,
    familyId,
    name: local_nameKey ? t(local_nameKey) : '',
    icon: local_iconKey ?? '',
    devices: [...homeActions, ...toActionDevices(draft.actions)],
  }
  if (smartType === 'scene') return {...common, showHomePage: draft.showHomePage}
  return {
    ...common,
    precondition: {effectiveTime: draft.effectiveTime},
    condDevices: toConditionDevices(draft.conditions),
    condTiming: hasSchedule(draft) ? draft.condTiming : undefined,
    areaName: isMainland() ? undefined : getTimeZoneName(),
  }
}

const toConditionDevices = (groups: TypeGroup[]) =>
  groups.flatMap(({type, selectedDevices}) =>
    selectedDevices.map(({deviceId, productId}) => ({deviceId, productId, conditionType: type})),
  )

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
