import {reportError} from '@app/runtime/errors/reportError'
import {type Dispatch, useReducer} from 'react'
import {readPages} from '../common/readPages'
import {type Load, useLoad} from '../common/useLoad'
import {
  RecommendPurchaseDevice,
  RecommendTemplateDetail,
  RecommendTemplateDevices,
} from '../core/services/recommendServices'
import type {Template} from './buildRequest'
import {newTemplateDraft, type TemplateAction, type TemplateDraft, templateReducer} from './templateDraft'
import {actionGroups, conditionGroups, type TemplateDevice} from './templateGroups'

const PAGE = 128

export interface TemplateEditor extends Pick<Load<void>, 'status' | 'reload'> {
  draft: TemplateDraft
  dispatch: Dispatch<TemplateAction>
}

/** A template with the family's devices for each of its parts, and what the user makes of it. */
export function useTemplate({smartType, recommendSceneType, familyId}: Template): TemplateEditor {
  const [draft, dispatch] = useReducer(templateReducer, recommendSceneType, newTemplateDraft)
  const ofTemplate = {familyId, recommendSceneType}

  async function read() {
    const detail = await RecommendTemplateDetail(ofTemplate)
    if (!detail) throw new Error(`The server doesn't know template ${recommendSceneType}`)
    const {actionTypes = [], conditionTypes = []} = detail
    const asked = smartType === 'scene' ? detail.recommendSceneType || recommendSceneType : recommendSceneType
    const devices: TemplateDevice[] = []
    const condDevices: TemplateDevice[] = []
    await readPages(
      transferStr => RecommendTemplateDevices({familyId, recommendSceneType: asked, transferStr, limit: PAGE}),
      page => page.transferStr,
      page => {
        devices.push(...((page?.devices ?? []) as TemplateDevice[]))
        condDevices.push(...((page?.condDevices ?? []) as TemplateDevice[]))
      },
    )
    const conditions = smartType === 'auto' ? conditionGroups(conditionTypes, condDevices) : []
    const actions = actionGroups(actionTypes, devices)
    dispatch({type: 'loaded', conditions, actions})
    if ([...conditions, ...actions].some(group => group.devices.length === 0)) void suggest()
  }

  /** The page can do without. */
  async function suggest() {
    try {
      const {deviceList = [], condDeviceList = []} = (await RecommendPurchaseDevice(ofTemplate)) ?? {}
      dispatch({type: 'suggested', actionDevices: deviceList, conditionDevices: condDeviceList})
    } catch (failure) {
      reportError(failure)
    }
  }

  const {status, reload} = useLoad(read, {failAfter: 0})
  return {status, reload, draft, dispatch}
}
