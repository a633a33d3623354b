import {type AiObject, aiObjects, type DeviceSwitches} from './readSwitches'

/** Row of the camera settings. With `off`, it is shown at half opacity and ignores taps. */
export type SettingRow =
  | {row: 'storage'; on: boolean}
  | {row: 'mode'; mode: string; off: boolean}
  | {row: 'ai'; objects: [AiObject, boolean][]; off: boolean}
  | {row: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; off: boolean}
  | {row: 'agent'; off: boolean}
  | {row: 'people'; count: number | undefined; off: boolean}
  | {row: 'inspection'; on: boolean; push: boolean; liveView: boolean}

export interface SettingFacts {
  /**
   * Whether to show the agent instead of the AI objects. Neither shows while this is undefined, until the check has
   * finished.
   */
  needsAgent?: boolean | undefined
  /** Number of people in the body-shape database, once known. */
  people: number | undefined
  /** Whether the host app supports body-shape detection. */
  knowsShapes: boolean
}

export const objectsOf = (ai: DeviceSwitches['ai']): [AiObject, boolean][] =>
  aiObjects.flatMap((name): [AiObject, boolean][] => (name in ai ? [[name, ai[name] ?? false]] : []))

/** The rows of the settings screen, from top to bottom. */
export function settingRows(switches: DeviceSwitches, {needsAgent, people, knowsShapes}: SettingFacts): SettingRow[] {
  const {storage, ai, mode, aiInsight, messageFilter, inspection} = switches
  const shapeDetection = knowsShapes ? switches.shapeDetection : undefined
  const objects = objectsOf(ai)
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
