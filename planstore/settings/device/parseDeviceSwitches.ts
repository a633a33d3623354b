import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'

/** Objects that cameras can detect, in display order. */
export const detectableObjects = ['human', 'pet', 'vehicle', 'parcel'] as const
export type DetectableObject = (typeof detectableObjects)[number]

export interface ServiceSwitches {
  storage: boolean
  /** Detection switches of the objects that the camera supports. */
  ai: Partial<Record<DetectableObject, boolean>>
}

export interface DeviceSwitches extends ServiceSwitches {
  /** Cloud recording mode: "event", "uninterrupted", or an unknown value from a newer server. */
  mode?: string | undefined
  aiInsight?: boolean | undefined
  messageFilter?: boolean | undefined
  shapeDetection?: boolean | undefined
  /** Undefined if the camera has no inspection service. */
  inspection?: {on: boolean; push: boolean; liveView: boolean} | undefined
}

/** Switches to show until the first response. */
export const initialSwitches: DeviceSwitches = {storage: true, ai: {}}

const isOn = (status: unknown) => status === 'on'

/**
 * Parses the switches for cloud storage and object detection. Returns undefined for a response without `switchInfo`.
 */
export function parseServiceSwitches(response: unknown): ServiceSwitches | undefined {
  const switchInfo = toRecord(response)?.switchInfo
  if (!Array.isArray(switchInfo)) return undefined

  const isOnByName = new Map(parseRecords(switchInfo).map(entry => [entry.rightsName, isOn(entry.status)]))
  const supportedObjects = detectableObjects.filter(name => isOnByName.has(name))
  return {
    storage: isOnByName.get('storageSwitch') ?? false,
    ai: Object.fromEntries(supportedObjects.map(name => [name, isOnByName.get(name)])),
  }
}

/** Parses the status of a switch. Returns undefined if the response omits it. */
function parseStatus(status: unknown): boolean | undefined {
  if (parseString(status) === '') return undefined
  return isOn(status)
}

/** Parses the inspection switches. The record is empty if the camera has no inspection service. */
function parseInspection(switches: Record<string, unknown>): DeviceSwitches['inspection'] {
  if (Object.keys(switches).length === 0) return undefined
  return {
    on: isOn(switches.inspectSwitch),
    push: isOn(switches.pushStatus),
    liveView: isOn(switches.authStatus),
  }
}

/**
 * Parses all switches. Some keep their value from `known` if the response omits them. Returns undefined without
 * `switchInfo` or `inspectionSwitchInfo`.
 */
export function parseDeviceSwitches(response: unknown, known: DeviceSwitches): DeviceSwitches | undefined {
  const fields = toRecord(response) ?? {}
  const serviceSwitches = parseServiceSwitches(response)
  const inspection = toRecord(fields.inspectionSwitchInfo)
  if (!serviceSwitches || !inspection) return undefined

  const mode = toRecord(fields.cloudStorageMode)?.cloudStorageMode
  const aiInsight = toRecord(fields.aiInsight)?.aiInsightSwitch
  const messageFilter = toRecord(fields.messagePushFilter)?.messagePushFilter
  const shapeDetection = toRecord(fields.shapeDetection)?.shapeDetection
  return {
    ...serviceSwitches,
    mode: parseString(mode) || known.mode,
    aiInsight: parseStatus(aiInsight) ?? known.aiInsight,
    messageFilter: parseStatus(messageFilter) ?? known.messageFilter,
    shapeDetection: parseStatus(shapeDetection) ?? known.shapeDetection,
    inspection: parseInspection(inspection),
  }
}
