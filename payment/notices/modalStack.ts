import type {ModalHandle} from '../core/types'

const handles: ModalHandle[] = []

/** The dialogs of the provider that was mounted last and still stands; null without one. Read it at the call. */
export let GlobalModalContext: ModalHandle | null = null

/** Puts a provider in charge until the function that comes back is called; then the one before it is again. */
export function takeCharge(handle: ModalHandle): () => void {
  handles.push(handle)
  GlobalModalContext = handle
  return () => {
    handles.splice(handles.lastIndexOf(handle), 1)
    GlobalModalContext = handles.at(-1) ?? null
  }
}
