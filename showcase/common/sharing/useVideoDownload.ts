import {Toast} from '@app/kits/scene/Toast'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useEffect, useRef, useState} from 'react'
import type {OnDownloadProgress} from './saveVideo'

/** Saves videos to the phone's photo library, one at a time, and tells the user how that ended. */
export function useVideoDownload() {
  const [isSaving, setSaving] = useState(false)
  /** Sizes in bytes. Undefined until the user allows access to the photo library. */
  const [progress, setProgress] = useState<{received: number; total: number}>()
  const download = useRef<AbortController>(undefined)
  useEffect(() => () => download.current?.abort(), [])

  function finish(messageKey?: string) {
    download.current = undefined
    setSaving(false)
    if (messageKey) Toast.info(t(messageKey))
  }

  return {
    /** Whether a video is being saved, from the permission request until the download has ended. */
    isSaving,
    progress,
    async save(address: string) {
      if (download.current) return
      const controller = new AbortController()
      const {signal} = controller
      download.current = controller
      setSaving(true)
      setProgress(undefined)
      const messageKey = await saveAndGetMessage(address, signal, (received, total) => {
        if (!signal.aborted) setProgress({received, total})
      })
      if (!signal.aborted) finish(messageKey)
    },
    cancel() {
      // The dialog can still be tapped while it fades out, when there is nothing left to cancel.
      if (!download.current) return
      download.current.abort()
      finish('material_download_cancelled_notification_text')
      setProgress(undefined)
    },
  }
}

/** Saves a video and resolves with the translation key of the message to show, if any. */
async function saveAndGetMessage(
  address: string,
  signal: AbortSignal,
  onProgress: OnDownloadProgress,
): Promise<string | undefined> {
  try {
    const {saveVideo} = await import('./saveVideo')
    const isSaved = await saveVideo(address, signal, onProgress)
    return isSaved ? 'me_tools_download_successfully' : undefined
  } catch (failure) {
    // Not a failure: the user or the system has canceled the download.
    if (signal.aborted || String(failure).includes('cancelled')) return undefined
    reportError(failure)
    return 'media_download_failed_try_again_tips'
  }
}
