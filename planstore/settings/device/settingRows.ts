import {type AiObject, aiObjects, type DeviceSwitches} from './readSwitches'

/** `off`: drawn at half opacity, taps do nothing. */
export type SettingRow =
  | {row: 'storage'; on: boolean}
  | {row: 'mode'; mode: string; off: boolean}
  | {row: 'ai'; objects: [AiObject, boolean][]; off: boolean}
  | {row: 'aiInsight' | 'messageFilter' | 'shapeDetection'; on: boolean; off: boolean}
  | {row: 'agent'; off: boolean}
  | {row: 'people'; count: number | undefined; off: boolean}
  | {row: 'inspection'; on: boolean; push: boolean; liveView: boolean}

export interface SettingFacts {
  /** Unknown until its check has answered: then neither AI objects nor agent show. */
  needsAgent?: boolean | undefined
  /** In the body-shape database, once that is known. */
  people: number | undefined
  /** What the app can show. */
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
