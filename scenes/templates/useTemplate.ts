import {reportError} from '@app/runtime/errors/reportError'
import {fetchPages} from '@app/runtime/screen/fetchPages'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {type Dispatch, useReducer} from 'react'
import {parseRecords} from '../core/parseRecord'
import {isHomeId} from '../core/screenFamily'
import {
  RecommendPurchaseDevice,
  RecommendTemplateDetail,
  RecommendTemplateDevices,
} from '../core/services/recommendServices'
import type {TemplateRef} from './buildRequest'
import {createTemplateDraft, type TemplateDraft, type TemplateDraftAction, templateDraftReducer} from './templateDraft'
import {buildActionGroups, buildConditionGroups, type PurchaseDevice, type TemplateDevice} from './templateGroups'

const PAGE_SIZE = 128

export interface TemplateEditor extends Pick<Load<unknown>, 'status' | 'reload'> {
  draft: TemplateDraft
  dispatch: Dispatch<TemplateDraftAction>
}

/** Loads a template with the suitable devices in the home, and holds the user's draft of it. */
export function useTemplate(template: TemplateRef): TemplateEditor {
  const [draft, dispatch] = useReducer(templateDraftReducer, template.recommendSceneType, createTemplateDraft)
  const {status, reload} = useLoad({
    load: () => fetchTemplate(template),
    onLoaded({conditions, actions}) {
      dispatch({type: 'loaded', conditions, actions})
      if ([...conditions, ...actions].some(group => group.devices.length === 0))
        void fetchPurchaseDevices(template, dispatch)
    },
  })
  return {status, reload, draft, dispatch}
}

async function fetchTemplate({smartType, recommendSceneType, familyId}: TemplateRef) {
  if (!isHomeId(familyId)) return {conditions: [], actions: []}
  const detail = await RecommendTemplateDetail({familyId, recommendSceneType})
  if (!detail) throw new Error(`Template not found: ${recommendSceneType}`)
  const {actionTypes, conditionTypes} = detail
  const templateType = smartType === 'scene' ? detail.recommendSceneType || recommendSceneType : recommendSceneType
  const pages = await fetchPages({
    fetchPage: transferStr =>
      RecommendTemplateDevices({familyId, recommendSceneType: templateType, transferStr, limit: PAGE_SIZE}),
    getNextCursor: page => page.hasMore && page.transferStr,
  })
  const devices = pages.flatMap(page => parseRecords<TemplateDevice>(page.devices))
  const condDevices = pages.flatMap(page => parseRecords<TemplateDevice>(page.condDevices))
  return {
    conditions: smartType === 'auto' ? buildConditionGroups(conditionTypes, condDevices) : [],
    actions: buildActionGroups(actionTypes, devices),
  }
}

/** Fetches models to buy. A failure is only logged, because the screen works without them. */
async function fetchPurchaseDevices(
  {familyId, recommendSceneType}: TemplateRef,
  dispatch: Dispatch<TemplateDraftAction>,
) {
  try {
    const models = await RecommendPurchaseDevice({familyId, recommendSceneType})
    dispatch({
      type: 'suggested',
      actionDevices: parseRecords<PurchaseDevice>(models?.deviceList),
      conditionDevices: parseRecords<PurchaseDevice>(models?.condDeviceList),
    })
  } catch (failure) {
    reportError(failure)
  }
}
