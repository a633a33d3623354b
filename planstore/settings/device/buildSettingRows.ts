import {type DetectableObject, type DeviceSwitches, detectableObjects} from './parseDeviceSwitches'

/** Row of the camera settings. With `off`, it is shown at half opacity and ignores taps. */
export type SettingRow =
  | {row: 'storage'; on: boolean}
  | {row: 'mode'; mode: string; off: boolean}
  | {row: 'ai'; objects: [DetectableObject, boolean][]; off: boolean}
  | {row: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; off: boolean}
  | {row: 'agent'; off: boolean}
  | {row: 'people'; count: number | undefined; off: boolean}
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
  knowsShapes: boolean
}

export const toDetectionSwitches = (ai: DeviceSwitches['ai']): [DetectableObject, boolean][] =>
  detectableObjects.flatMap((name): [DetectableObject, boolean][] => (name in ai ? [[name, ai[name] ?? false]] : []))

/** Builds the rows of the settings screen, from top to bottom. */
export function buildSettingRows(
  switches: DeviceSwitches,
  {needsAgent, people, knowsShapes}: SettingFacts,
): SettingRow[] {
  const {storage, ai, mode, aiInsight, messageFilter, inspection} = switches
  const shapeDetection = knowsShapes ? switches.shapeDetection : undefined
  const objects = toDetectionSwitches(ai)
  const off = !storage
  const needsInsight = off || aiInsight === false

  const rows: (SettingRow | false | undefined)[] = [
    {row: 'storage', on: storage},
    mode !== undefined && {row: 'mode', mode, off},
    needsAgent === false && objects.length > 0 && {row: 'ai', objects, off},
    aiInsight !== undefined && {row: 'aiInsight', on: aiInsight, off},
    messageFilter !== undefined && {row: 'messageFilter', on: messageFilter, off: needsInsight},
    needsAgent && {row: 'agent', off},
    shapeDetection !== undefined && {row: 'shapeDetection', on: shapeDetection, off: needsInsight},
    shapeDetection && {row: 'people', count: people, off: needsInsight},
    inspection && {row: 'inspection', ...inspection},
  ]
  return rows.filter(row => row !== false && row !== undefined)
}
