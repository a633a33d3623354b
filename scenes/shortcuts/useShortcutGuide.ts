import {reportError} from '@app/runtime/errors/reportError'
import {useEffect, useState} from 'react'
import {useApp} from '../core/appModel'
import {storage} from '../core/storage'

/** Controls the Siri guide, which opens automatically until the user has closed it once. */
export function useShortcutGuide() {
  const userId = useApp(app => app.userId)
  const key = `RN_REZodozodarori_Siri_${userId}_ShowDialog`
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    storage.get(key).then(stored => {
      const wasClosed = String(stored) === '1'
      if (!wasClosed) setOpen(true)
    }, reportError)
  }, [key])
  return {
    isOpen,
    open: () => setOpen(true),
    close() {
      setOpen(false)
      storage.save(key, '1').catch(reportError)
    },
  }
}
