import {type DetectableObject, type DeviceSwitches, detectableObjects} from './parseDeviceSwitches'

/** Row of the camera settings. With `disabled`, it is shown at half opacity and ignores taps. */
export type SettingRow =
  | {row: 'storage'; on: boolean}
  | {row: 'mode'; mode: string; disabled: boolean}
  | {row: 'ai'; objects: [DetectableObject, boolean][]; disabled: boolean}
  | {row: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; disabled: boolean}
  | {row: 'agent'; disabled: boolean}
  | {row: 'people'; count: number | undefined; disabled: boolean}
  | {row: 'inspection'; on: boolean; push: boolean; liveView: boolean}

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

export const toDetectionSwitches = (ai: DeviceSwitches['ai']): [DetectableObject, boolean][] =>
  detectableObjects.flatMap((name): [DetectableObject, boolean][] => (name in ai ? [[name, ai[name] ?? false]] : []))

/** Builds the rows of the settings screen, from top to bottom. */
export function buildSettingRows(
  switches: DeviceSwitches,
  {needsAgent, people, supportsShapeDetection}: SettingFacts,
): SettingRow[] {
  const {storage, ai, mode, aiInsight, messageFilter, inspection} = switches
  const shapeDetection = supportsShapeDetection ? switches.shapeDetection : undefined
  const objects = toDetectionSwitches(ai)
  const disabled = !storage
  const needsInsight = disabled || aiInsight === false

  const rows: (SettingRow | false | undefined)[] = [
    {row: 'storage', on: storage},
    mode !== undefined && {row: 'mode', mode, disabled},
    needsAgent === false && objects.length > 0 && {row: 'ai', objects, disabled},
    aiInsight !== undefined && {row: 'aiInsight', on: aiInsight, disabled},
    messageFilter !== undefined && {row: 'messageFilter', on: messageFilter, disabled: needsInsight},
    needsAgent && {row: 'agent', disabled},
    shapeDetection !== undefined && {row: 'shapeDetection', on: shapeDetection, disabled: needsInsight},
    shapeDetection && {row: 'people', count: people, disabled: needsInsight},
    inspection && {row: 'inspection', ...inspection},
  ]
  return rows.filter(row => row !== false && row !== undefined)
}
