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
export function parseServiceSwitches(answer: unknown): ServiceSwitches | undefined {
  const switchInfo = toRecord(answer)?.switchInfo
  if (!Array.isArray(switchInfo)) return undefined
  const status = new Map(parseRecords(switchInfo).map(entry => [entry.rightsName, isOn(entry.status)]))
  return {
    storage: status.get('storageSwitch') ?? false,
    ai: Object.fromEntries(detectableObjects.flatMap(name => (status.has(name) ? [[name, status.get(name)]] : []))),
  }
}

/**
 * Parses all switches. Some keep their value from `known` if the response omits them. Returns undefined without
 * `switchInfo` or `inspectionSwitchInfo`.
 */
export function parseDeviceSwitches(answer: unknown, known: DeviceSwitches): DeviceSwitches | undefined {
  const fields = toRecord(answer) ?? {}
  const inspection = toRecord(fields.inspectionSwitchInfo)
  const services = parseServiceSwitches(answer)
  if (!services || !inspection) return undefined
  const given = (group: string, name: string) => parseString(toRecord(fields[group])?.[name])
  const status = (group: string, name = group) => {
    const value = given(group, name)
    return value ? isOn(value) : undefined
  }
  return {
    ...services,
    mode: given('cloudStorageMode', 'cloudStorageMode') || known.mode,
    aiInsight: status('aiInsight', 'aiInsightSwitch') ?? known.aiInsight,
    messageFilter: status('messagePushFilter') ?? known.messageFilter,
    shapeDetection: status('shapeDetection') ?? known.shapeDetection,
    inspection: Object.keys(inspection).length
      ? {
          on: isOn(inspection.inspectSwitch),
          push: isOn(inspection.pushStatus),
          liveView: isOn(inspection.authStatus),
        }
      : undefined,
  }
}
