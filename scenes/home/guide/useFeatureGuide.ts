import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {encryptByBase64} from '@app/runtime/request/codec'
import {createStorage} from '@app/runtime/storage/createStorage'
import {useIsFocused, useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {readApp, useApp} from '../../core/appModel'
import {showGuideDialogView} from '../../core/bridge'
import {sceneModuleConfig} from '../../core/config'
import {getNextGuide} from '../guide/getNextGuide'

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
  const guideQueue = useRef<Promise<unknown>>(Promise.resolve())
  const lastGuides = useRef<typeof guides>([])

  const showNextGuide = useEffectEvent(async () => {
    const {userId, configGuideHadShow} = readApp()
    const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
    const key = `RN_ZadudidarazUrede_User_${userId}_FunctionGuide_ShowInfo`
    const storedIds = await storage.get(key)
    const shownIds: unknown[] = Array.isArray(storedIds) ? storedIds : []
    const guide = getNextGuide(guides, name, shownIds)
    if (!guide || configGuideHadShow) return
    const answer = await showGuideDialogView({guideContent: encryptByBase64(guide)})
    if (String(answer?.showSuccess) !== '1') return
    await storage.save(key, [...shownIds, guide.id])
    if (String(answer?.closeType) === '1') setElementId(guide.elementId ?? '')
  })
  useEffect(() => {
    // Wait until the screen is visible, as the user may have opened another page before the guides arrived.
    if (!isVisible || guides === lastGuides.current) return
    lastGuides.current = guides
    // Show guides one after another, as newer ones may arrive while the user is still looking at a guide.
    if (guides.length) guideQueue.current = guideQueue.current.then(() => showNextGuide()).catch(reportError)
  }, [guides, isVisible])

  return {elementId, close: () => setElementId('')}
}
