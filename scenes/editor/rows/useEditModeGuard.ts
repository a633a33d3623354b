import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLeaveGuard} from '@app/runtime/screen/useLeaveGuard'
import type {Dispatch} from 'react'
import type {EditedLists} from './editedLists'

interface EditModeGuard {
  draft: Pick<EditedLists<unknown>, 'edited' | 'editModeState'>
  dispatch: Dispatch<{type: 'discard'}>
  /** Closes the open sheet. Returns whether there was one. */
  closeSheet(): boolean
  /** Whether to ask even without changes, because leaving before the request is sent would cancel the save. */
  isSaving?: boolean
}

/**
 * `useLeaveGuard` for a screen with an edit mode. Going back first closes the open sheet, then edit mode, which undoes
 * the changes made in it.
 */
export function useEditModeGuard({draft, dispatch, closeSheet, isSaving = false}: EditModeGuard) {
  const isEditMode = draft.editModeState !== undefined

  function closeSheetOrEditMode(): boolean {
    const hadSheet = closeSheet()
    if (hadSheet) return true
    if (isEditMode) dispatch({type: 'discard'})
    return isEditMode
  }

  // Edit mode also counts as an unsaved change. This disables the swipe back, which would close the whole screen
  // instead of edit mode.
  const edited = isSaving || draft.edited || isEditMode
  return useLeaveGuard({edited, leave: useLeave(), closeSheet: closeSheetOrEditMode})
}
