import {
  type DetectableObject,
  type DeviceSwitches,
  detectableObjects,
  type ServiceSwitches,
} from './parseDeviceSwitches'

/** Object that the camera can detect, and whether its detection is on. */
type DetectionSwitch = [name: DetectableObject, on: boolean]

/** Row of the camera settings. With `disabled`, it is shown at half opacity and ignores taps. */
export type SettingRow =
  | {row: 'storage'; on: boolean}
  | {row: 'mode'; mode: string; disabled: boolean}
  | {row: 'ai'; objects: DetectionSwitch[]; disabled: boolean}
  | {row: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; disabled: boolean}
  | {row: 'agent'; disabled: boolean}
  | {row: 'people'; count: number | undefined; disabled: boolean}
  | {row: 'inspection'}

export interface SettingFacts {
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

/** Builds the rows of the settings screen, from top to bottom. */
export function buildSettingRows(
  switches: DeviceSwitches,
  {needsAgent, people, supportsShapeDetection}: SettingFacts,
): SettingRow[] {
  const {storage, mode, aiInsight, messageFilter, shapeDetection, inspection} = switches
  const objects = toDetectionSwitches(switches)
  const isStorageOff = !storage
  const isInsightOff = isStorageOff || aiInsight === false

  const rows: SettingRow[] = [{row: 'storage', on: storage}]
  if (mode !== undefined) rows.push({row: 'mode', mode, disabled: isStorageOff})
  if (needsAgent === false && objects.length > 0) rows.push({row: 'ai', objects, disabled: isStorageOff})
  if (aiInsight !== undefined) rows.push({row: 'aiInsight', on: aiInsight, disabled: isStorageOff})
  if (messageFilter !== undefined) rows.push({row: 'messageFilter', on: messageFilter, disabled: isInsightOff})
  if (needsAgent) rows.push({row: 'agent', disabled: isStorageOff})
  if (supportsShapeDetection && shapeDetection !== undefined) {
    rows.push({row: 'shapeDetection', on: shapeDetection, disabled: isInsightOff})
    if (shapeDetection) rows.push({row: 'people', count: people, disabled: isInsightOff})
  }
  if (inspection !== undefined) rows.push({row: 'inspection'})
  return rows
}
