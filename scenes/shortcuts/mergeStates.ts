import {sameId} from '@app/runtime/read/sameId'
import type {Family} from '../core/appModel'
import type {Id, SceneInfo} from '../core/types'
import {type ShortcutState, type ShortcutType, shortcutRows, type WidgetSiriShortcut} from './shortcutRecords'

export type ShortcutScene = SceneInfo & ShortcutState

/** Whether the phone has the shortcut. */
export const exists = ({exist}: ShortcutState): boolean => String(exist) === '1'

/** The phrase, unless the phone has dropped the shortcut. */
export const phraseOf = ({exist, invocationPhrase}: ShortcutState): string =>
  String(exist) === '0' ? '' : (invocationPhrase ?? '')

/** Scenes with what the phone knows of their shortcuts. */
export const mergeSceneStates = (
  scenes: readonly ShortcutScene[],
  states: readonly (ShortcutState & {sceneId?: Id})[],
): ShortcutScene[] =>
  scenes.map(scene => {
    const {exist, invocationPhrase} = states.find(({sceneId}) => sameId(sceneId, scene.id)) ?? scene
    return {...scene, exist, invocationPhrase}
  })

export type KnownShortcuts = Partial<Record<ShortcutType, Partial<WidgetSiriShortcut>>>

/** What the phone has just said, over what it said before. */
export const mergeShortcuts = (known: KnownShortcuts, said: readonly Partial<WidgetSiriShortcut>[]): KnownShortcuts =>
  Object.fromEntries(shortcutRows.map(({type}) => [type, {...known[type], ...said.find(entry => entry.type === type)}]))

/** A shortcut with the name that its family has now. */
export function withFamilyName<S extends Partial<WidgetSiriShortcut>>(shortcut: S, families: readonly Family[]): S {
  if (!exists(shortcut) || !shortcut.ext) return shortcut
  const familyName = families.find(({familyId}) => sameId(familyId, shortcut.familyId))?.name ?? ''
  return {...shortcut, ext: {...shortcut.ext, familyName}}
}
