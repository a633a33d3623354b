import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {encryptByBase64} from '@app/runtime/request/codec'
import {useIsFocused, useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {readApp, useApp} from '../../core/appModel'
import {showGuideDialogView} from '../../core/bridge'
import {storage} from '../../core/storage'
import {getNextGuide} from './getNextGuide'

/**
 * Asks the host app to show this screen's next feature guide that the user hasn't seen. `elementId` is the element to
 * highlight afterward, if any.
 */
export function useFeatureGuide() {
  const {name} = useRoute()
  const {isInFront} = useRoot()
  const isVisible = useIsFocused() && isInFront
  const guides = useApp(app => app.configGuideList)
  const [elementId, setElementId] = useState('')
  /** Settles when the last guide has been closed, so that the next one can be shown. */
  const guideQueue = useRef<Promise<unknown>>(Promise.resolve())
  /** Guides that were last handled, so that returning to the screen doesn't show another one. */
  const handledGuides = useRef<typeof guides>([])

  const showNextGuide = useEffectEvent(async () => {
    // The launch parameter `configGuideHadShow` turns all guides off.
    const {userId, configGuideHadShow: areGuidesOff} = readApp()
    const storageKey = `RN_ZadudidarazUrede_User_${userId}_FunctionGuide_ShowInfo`
    const storedIds = await storage.get(storageKey)
    const shownIds: unknown[] = Array.isArray(storedIds) ? storedIds : []
    const guide = getNextGuide(guides, name, shownIds)
    if (!guide || areGuidesOff) return

    const response = await showGuideDialogView({guideContent: encryptByBase64(guide)})
    const wasShown = String(response?.showSuccess) === '1'
    if (!wasShown) return
    await storage.save(storageKey, [...shownIds, guide.id])
    const shouldHighlight = String(response?.closeType) === '1'
    if (shouldHighlight) setElementId(guide.elementId ?? '')
  })
  useEffect(() => {
    // Wait until the screen is visible, as the user may have opened another page before the guides arrived.
    if (!isVisible || guides === handledGuides.current) return
    handledGuides.current = guides
    // Show guides one after another, as newer ones may arrive while the user is still looking at a guide.
    if (guides.length) guideQueue.current = guideQueue.current.then(() => showNextGuide()).catch(reportError)
  }, [guides, isVisible])

  return {elementId, close: () => setElementId('')}
}
