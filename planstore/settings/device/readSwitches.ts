import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'

/** Objects that cameras can detect, in display order. */
export const aiObjects = ['human', 'pet', 'vehicle', 'parcel'] as const
export type AiObject = (typeof aiObjects)[number]

export interface ServiceSwitches {
  storage: boolean
  /** Detection switches of the objects that the camera supports. */
  ai: Partial<Record<AiObject, boolean>>
}

export interface DeviceSwitches extends ServiceSwitches {
  /** "event", "uninterrupted", or an unknown value from a newer server. */
  mode?: string | undefined
  aiInsight?: boolean | undefined
  messageFilter?: boolean | undefined
  shapeDetection?: boolean | undefined
  /** Undefined if the camera has no inspection service. */
  inspection?: {on: boolean; push: boolean; liveView: boolean} | undefined
}

/** Switches to show until the first response. */
export const nothingKnown: DeviceSwitches = {storage: true, ai: {}}

const isOn = (status: unknown) => status === 'on'

/**
 * Parses the switches for cloud storage and object detection. Returns undefined for a response without `switchInfo`.
 */
export function readServiceSwitches(answer: unknown): ServiceSwitches | undefined {
  const switchInfo = recordOf(answer)?.switchInfo
  if (!Array.isArray(switchInfo)) return undefined
  const status = new Map(records(switchInfo).map(entry => [entry.rightsName, isOn(entry.status)]))
  return {
    storage: status.get('storageSwitch') ?? false,
    ai: Object.fromEntries(aiObjects.flatMap(name => (status.has(name) ? [[name, status.get(name)]] : []))),
  }
}

/**
 * Parses all switches. Values missing from the response keep those in `known`, but `switchInfo` and
 * `inspectionSwitchInfo` are required.
 */
export function readSwitches(answer: unknown, known: DeviceSwitches): DeviceSwitches | undefined {
  const fields = recordOf(answer) ?? {}
  const inspection = recordOf(fields.inspectionSwitchInfo)
  const services = readServiceSwitches(answer)
  if (!services || !inspection) return undefined
  const given = (group: string, name: string) => text(recordOf(fields[group])?.[name])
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
