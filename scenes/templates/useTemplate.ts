import {reportError} from '@app/runtime/errors/reportError'
import {fetchPages} from '@app/runtime/screen/fetchPages'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {type Dispatch, useReducer, useState} from 'react'
import {parseRecords} from '../core/parseRecord'
import {isHomeId} from '../core/screenFamily'
import {
  RecommendPurchaseDevice,
  RecommendTemplateDetail,
  RecommendTemplateDevices,
} from '../core/services/recommendServices'
import type {SmartType} from '../core/types'
import {getOpenedTemplate, type OpenedTemplate, type TemplateScreenProps} from './getOpenedTemplate'
import {createTemplateDraft, type TemplateDraft, type TemplateDraftAction, templateDraftReducer} from './templateDraft'
import {buildActionGroups, buildConditionGroups, type PurchaseDevice, type TemplateDevice} from './templateGroups'
import type {TemplateRef} from './templateRules'

const PAGE_SIZE = 128

export interface TemplateEditor extends Pick<Load<unknown>, 'status' | 'reload'> {
  template: OpenedTemplate
  draft: TemplateDraft
  dispatch: Dispatch<TemplateDraftAction>
}

/** Loads the template that a screen was opened for, with the suitable devices, and holds the user's draft of it. */
export function useTemplate(smartType: SmartType, route: TemplateScreenProps['route']): TemplateEditor {
  const [template] = useState(() => getOpenedTemplate(smartType, route))
  const [draft, dispatch] = useReducer(templateDraftReducer, template.recommendSceneType, createTemplateDraft)
  const {status, reload} = useLoad({
    load: () => fetchTemplate(template),
    onLoaded({conditions, actions}) {
      dispatch({type: 'loaded', conditions, actions})
      const isAnyEmpty = [...conditions, ...actions].some(group => group.devices.length === 0)
      if (isAnyEmpty) void suggestDevices()
    },
  })

  /** Shows models to buy. A failure is only logged, because the screen works without them. */
  async function suggestDevices() {
    try {
      const models = await fetchPurchaseDevices(template)
      dispatch({type: 'suggested', ...models})
    } catch (failure) {
      reportError(failure)
    }
  }
  return {template, status, reload, draft, dispatch}
}

async function fetchTemplate({smartType, recommendSceneType, familyId}: TemplateRef) {
  if (!isHomeId(familyId)) return {conditions: [], actions: []}
  const detail = await RecommendTemplateDetail({familyId, recommendSceneType})
  if (!detail) throw new Error(`Template not found: ${recommendSceneType}`)
  const {actionTypes, conditionTypes} = detail
  // For manual scenes, the server may return the type whose devices to fetch.
  const returnedType = smartType === 'scene' ? detail.recommendSceneType : undefined
  const templateType = returnedType || recommendSceneType
  const pages = await fetchPages({
    fetchPage: transferStr =>
      RecommendTemplateDevices({familyId, recommendSceneType: templateType, transferStr, limit: PAGE_SIZE}),
    getNextCursor: page => page.hasMore && page.transferStr,
  })
  const actionDevices = pages.flatMap(page => parseRecords<TemplateDevice>(page.devices))
  const conditionDevices = pages.flatMap(page => parseRecords<TemplateDevice>(page.condDevices))
  return {
    conditions: smartType === 'auto' ? buildConditionGroups(conditionTypes, conditionDevices) : [],
    actions: buildActionGroups(actionTypes, actionDevices),
  }
}

async function fetchPurchaseDevices({familyId, recommendSceneType}: TemplateRef) {
  const response = await RecommendPurchaseDevice({familyId, recommendSceneType})
  return {
    actionDevices: parseRecords<PurchaseDevice>(response?.deviceList),
    conditionDevices: parseRecords<PurchaseDevice>(response?.condDeviceList),
  }
}
