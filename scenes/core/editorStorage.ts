import {reportError} from '@app/runtime/errors/reportError'
import {storage} from './storage'
import type {ActionItem, ChannelExterior, ConditionItem, DeviceRecord, ExteriorItem, MatchType} from './types'

/** Values that screens store for the scene editor, by their storage keys. */
export interface EditorValues {
  /** Device whose own plug-in is configuring an action. That plug-in's result contains only the device's ID. */
  selectedPanelInfo: {name?: string | undefined; icon?: string | undefined}
  /** List that the next result of the weather screens belongs to: triggers or status conditions. */
  conditionType: 'trigger' | 'status'
  /** Status conditions that the user has confirmed, or those that are shown while one of them is being edited. */
  statusConditionList: ConditionItem[]
  statusMatchType: MatchType

  // This plug-in doesn't read the values below. They are for editors in other containers.
  conditionList: readonly ConditionItem[]
  actionList: readonly ActionItem[]
  /** Index of the item that is being edited, or -1 for a new one. */
  selectedConditionIndex: number
  selectedActionIndex: number
  selectedScopeIndex: number
  selectedDeviceInfo: DeviceRecord
  deviceExterior: readonly ExteriorItem[]
  channelExterior: readonly ChannelExterior[]
}

/**
 * Stores values for the editor. It reads them as soon as a message arrives, so await this before sending the message or
 * opening a screen.
 */
export async function saveEditorValues(values: Partial<EditorValues>): Promise<void> {
  await Promise.all(Object.entries(values).map(([key, value]) => storage.save(key, value)))
}

/** Loads stored values. Returns an empty object if that fails, so that the message itself isn't lost. */
export const loadEditorValues = (...keys: (keyof EditorValues)[]): Promise<Partial<EditorValues>> =>
  storage.multiGet(keys).catch(failure => {
    reportError(failure)
    return {}
  })
