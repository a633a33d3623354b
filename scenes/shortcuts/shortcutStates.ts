import {isSameId} from '@app/runtime/parse/isSameId'
import type {Family} from '../core/appModel'
import type {Id, SceneInfo} from '../core/types'
import {type ShortcutState, type ShortcutType, shortcutRows, type WidgetSiriShortcut} from './shortcutRecords'

export type ShortcutScene = SceneInfo & ShortcutState

/** Whether the shortcut has been added to Siri. */
export const isShortcutAdded = ({exist}: ShortcutState): boolean => String(exist) === '1'

/** Returns the voice phrase, or an empty string once the host has reported that the shortcut isn't in Siri. */
export const getVoicePhrase = ({exist, invocationPhrase}: ShortcutState): string =>
  String(exist) === '0' ? '' : (invocationPhrase ?? '')

/** Updates scenes with the given shortcut states. Scenes without a new state keep their old one. */
export const mergeSceneStates = (
  scenes: readonly ShortcutScene[],
  states: readonly (ShortcutState & {sceneId?: Id})[],
): ShortcutScene[] =>
  scenes.map(scene => {
    const newState = states.find(({sceneId}) => isSameId(sceneId, scene.id))
    const {exist, invocationPhrase} = newState ?? scene
    return {...scene, exist, invocationPhrase}
  })

export type KnownShortcuts = Partial<Record<ShortcutType, Partial<WidgetSiriShortcut>>>

/** Merges new shortcut states into the known ones, field by field. */
export function mergeShortcuts(known: KnownShortcuts, updates: readonly Partial<WidgetSiriShortcut>[]): KnownShortcuts {
  const merged: KnownShortcuts = {}
  for (const {type} of shortcutRows) {
    const update = updates.find(entry => entry.type === type)
    merged[type] = {...known[type], ...update}
  }
  return merged
}

/** Returns the shortcut with the current name of its home. */
export function withFamilyName<S extends Partial<WidgetSiriShortcut>>(shortcut: S, families: readonly Family[]): S {
  if (!isShortcutAdded(shortcut) || !shortcut.ext) return shortcut
  const family = families.find(({familyId}) => isSameId(familyId, shortcut.familyId))
  return {...shortcut, ext: {...shortcut.ext, familyName: family?.name ?? ''}}
}
