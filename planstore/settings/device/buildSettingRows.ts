import {
  type DetectableObject,
  type DeviceSwitches,
  detectableObjects,
  type ServiceSwitches,
} from './parseDeviceSwitches'

/** Object that the camera can detect, and whether its detection is on. */
export type DetectionSwitch = [name: DetectableObject, on: boolean]

/** Row of the camera settings. With `disabled`, it is shown at half opacity and ignores taps. */
export type SettingRow =
  /** `endsDetection` is whether the camera can detect objects, which needs cloud storage. */
  | {kind: 'storage'; on: boolean; disabled: boolean; endsDetection: boolean}
  | {kind: 'mode'; mode: string; disabled: boolean}
  | {kind: 'ai'; objects: DetectionSwitch[]; disabled: boolean}
  | {kind: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; disabled: boolean}
  | {kind: 'agent'; disabled: boolean}
  | {kind: 'people'; count: number | undefined; disabled: boolean}
  | {kind: 'inspection'}

export interface SettingFacts {
  /** Cloud recording mode. Empty if the camera has none. */
  mode?: string | undefined
  /**
   * Whether to show the agent instead of the AI objects. Neither is shown while this is undefined, because the check is
   * still running.
   */
  needsAgent?: boolean | undefined
  /** Number of people in the body-shape database, once known. */
  people: number | undefined
  /** Whether the host app supports body-shape detection. */
  supportsShapeDetection: boolean
}

/** Returns the detection switches of a camera in display order. */
export const toDetectionSwitches = (switches: Partial<ServiceSwitches>): DetectionSwitch[] =>
  detectableObjects.filter(name => switches[name] !== undefined).map(name => [name, switches[name] ?? false])

/** Builds the rows of the settings screen, from top to bottom. `switches` is undefined until they have loaded. */
export function buildSettingRows(
  switches: DeviceSwitches | undefined,
  {mode, needsAgent, people, supportsShapeDetection}: SettingFacts,
): SettingRow[] {
  // Show only the cloud storage row until the switches have loaded. Their rows would push down the agent's, and a cached
  // recording mode would suggest that the camera is recording.
  if (!switches) return [{kind: 'storage', on: true, disabled: true, endsDetection: false}]

  const {storage, aiInsight, messageFilter, shapeDetection, inspection} = switches
  const objects = toDetectionSwitches(switches)
  const isStorageOff = !storage
  const isInsightOff = isStorageOff || aiInsight === false

  const rows: SettingRow[] = [{kind: 'storage', on: storage, disabled: false, endsDetection: objects.length > 0}]
  if (mode) rows.push({kind: 'mode', mode, disabled: isStorageOff})
  if (needsAgent === false && objects.length > 0) rows.push({kind: 'ai', objects, disabled: isStorageOff})
  if (aiInsight !== undefined) rows.push({kind: 'aiInsight', on: aiInsight, disabled: isStorageOff})
  if (messageFilter !== undefined) rows.push({kind: 'messageFilter', on: messageFilter, disabled: isInsightOff})
  if (needsAgent) rows.push({kind: 'agent', disabled: isStorageOff})
  if (supportsShapeDetection && shapeDetection !== undefined) {
    rows.push({kind: 'shapeDetection', on: shapeDetection, disabled: isInsightOff})
    if (shapeDetection) rows.push({kind: 'people', count: people, disabled: isInsightOff})
  }
  if (inspection !== undefined) rows.push({kind: 'inspection'})
  return rows
}
