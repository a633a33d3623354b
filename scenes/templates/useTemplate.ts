import {reportError} from '@app/runtime/errors/reportError'
import {readPages} from '@app/runtime/screen/readPages'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {type Dispatch, useReducer} from 'react'
import {isHome} from '../core/currentFamily'
import {readRows} from '../core/readRow'
import {
  RecommendPurchaseDevice,
  RecommendTemplateDetail,
  RecommendTemplateDevices,
} from '../core/services/recommendServices'
import type {Template} from './buildRequest'
import {newTemplateDraft, type TemplateAction, type TemplateDraft, templateReducer} from './templateDraft'
import {actionGroups, conditionGroups, type PurchaseDevice, type TemplateDevice} from './templateGroups'

const PAGE = 128

export interface TemplateEditor extends Pick<Load<unknown>, 'status' | 'reload'> {
  draft: TemplateDraft
  dispatch: Dispatch<TemplateAction>
}

/** Loads a template with the suitable devices in the home, and holds the user's draft of it. */
export function useTemplate(template: Template): TemplateEditor {
  const [draft, dispatch] = useReducer(templateReducer, template.recommendSceneType, newTemplateDraft)
  const {status, reload} = useLoad({
    load: () => loadTemplate(template),
    onLoaded({conditions, actions}) {
      dispatch({type: 'loaded', conditions, actions})
      if ([...conditions, ...actions].some(group => group.devices.length === 0)) void suggestModels(template, dispatch)
    },
  })
  return {status, reload, draft, dispatch}
}

async function loadTemplate({smartType, recommendSceneType, familyId}: Template) {
  if (!isHome(familyId)) return {conditions: [], actions: []}
  const detail = await RecommendTemplateDetail({familyId, recommendSceneType})
  if (!detail) throw new Error(`The server doesn't know template ${recommendSceneType}`)
  const {actionTypes, conditionTypes} = detail
  const asked = smartType === 'scene' ? detail.recommendSceneType || recommendSceneType : recommendSceneType
  const devices: TemplateDevice[] = []
  const condDevices: TemplateDevice[] = []
  await readPages(
    transferStr => RecommendTemplateDevices({familyId, recommendSceneType: asked, transferStr, limit: PAGE}),
    page => page.hasMore && page.transferStr,
    page => {
      devices.push(...readRows<TemplateDevice>(page?.devices))
      condDevices.push(...readRows<TemplateDevice>(page?.condDevices))
    },
  )
  return {
    conditions: smartType === 'auto' ? conditionGroups(conditionTypes, condDevices) : [],
    actions: actionGroups(actionTypes, devices),
  }
}

/** Fetches models to buy. A failure is only logged, because the screen works without them. */
async function suggestModels({familyId, recommendSceneType}: Template, dispatch: Dispatch<TemplateAction>) {
  try {
    const models = await RecommendPurchaseDevice({familyId, recommendSceneType})
    dispatch({
      type: 'suggested',
      actionDevices: readRows<PurchaseDevice>(models?.deviceList),
      conditionDevices: readRows<PurchaseDevice>(models?.condDeviceList),
    })
  } catch (failure) {
    reportError(failure)
  }
}
