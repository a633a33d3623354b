import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'

/** Objects that cameras can detect, in display order. */
export const detectableObjects = ['human', 'pet', 'vehicle', 'parcel'] as const
export type DetectableObject = (typeof detectableObjects)[number]

/** Switches for cloud storage and for the objects that the camera can detect. */
export interface ServiceSwitches extends Partial<Record<DetectableObject, boolean>> {
  storage: boolean
}

/** Switches of the inspection service. `inspectionReports` sends its reports as notifications. */
export type InspectionSwitchName = 'inspection' | 'inspectionReports' | 'liveViewAccess'

/** A camera's switches. Those that the camera doesn't have are undefined. */
export interface DeviceSwitches extends ServiceSwitches, Partial<Record<InspectionSwitchName, boolean>> {
  aiInsight?: boolean | undefined
  messageFilter?: boolean | undefined
  shapeDetection?: boolean | undefined
}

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
    ...Object.fromEntries(supportedObjects.map(name => [name, isOnByName.get(name)])),
    storage: isOnByName.get('storageSwitch') ?? false,
  }
}

/** Parses the status of a switch. Returns undefined if the response omits it. */
function parseStatus(status: unknown): boolean | undefined {
  if (parseString(status) === '') return undefined
  return isOn(status)
}

/** Parses the inspection switches. For a camera without the inspection service, the server sends an empty record. */
function parseInspectionSwitches(switches: Record<string, unknown>): Partial<Record<InspectionSwitchName, boolean>> {
  if (Object.keys(switches).length === 0) return {}
  return {
    inspection: isOn(switches.inspectSwitch),
    inspectionReports: isOn(switches.pushStatus),
    liveViewAccess: isOn(switches.authStatus),
  }
}

/**
 * Parses all switches. Some keep their value from `known` if the response omits them. Returns undefined without
 * `switchInfo` or `inspectionSwitchInfo`.
 */
export function parseDeviceSwitches(response: unknown, known?: DeviceSwitches): DeviceSwitches | undefined {
  const fields = toRecord(response) ?? {}
  const serviceSwitches = parseServiceSwitches(response)
  const inspectionSwitches = toRecord(fields.inspectionSwitchInfo)
  if (!serviceSwitches || !inspectionSwitches) return undefined

  const aiInsight = toRecord(fields.aiInsight)?.aiInsightSwitch
  const messageFilter = toRecord(fields.messagePushFilter)?.messagePushFilter
  const shapeDetection = toRecord(fields.shapeDetection)?.shapeDetection
  return {
    ...serviceSwitches,
    ...parseInspectionSwitches(inspectionSwitches),
    aiInsight: parseStatus(aiInsight) ?? known?.aiInsight,
    messageFilter: parseStatus(messageFilter) ?? known?.messageFilter,
    shapeDetection: parseStatus(shapeDetection) ?? known?.shapeDetection,
  }
}

/**
 * Parses the cloud recording mode: "event", "uninterrupted", or an unknown value from a newer server. Returns an empty
 * string if the response omits it.
 */
export function parseRecordingMode(response: unknown): string {
  const cloudStorageMode = toRecord(toRecord(response)?.cloudStorageMode)
  return parseString(cloudStorageMode?.cloudStorageMode)
}
