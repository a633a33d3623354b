import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {encryptByBase64} from '@app/runtime/request/codec'
import {createStorage} from '@app/runtime/storage/createStorage'
import {useIsFocused, useRoute} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {readApp, useApp} from '../../core/appModel'
import {showGuideDialogView} from '../../core/bridge'
import {sceneModuleConfig} from '../../core/config'
import {nextGuide} from '../guide/nextGuide'

/**
 * Has the host introduce the next feature of this screen that the user hasn't seen. Afterward, `elementId` names the
 * element to highlight.
 */
export function useFunctionGuide() {
  const {name} = useRoute()
  const {isInFront} = useRoot()
  const isSeen = useIsFocused() && isInFront
  const guides = useApp(app => app.configGuideList)
  const [elementId, setElementId] = useState('')
  const offered = useRef<Promise<unknown>>(Promise.resolve())
  const lastGuides = useRef<typeof guides>([])

  const offer = useEffectEvent(async () => {
    const {userId, configGuideHadShow} = readApp()
    const storage = createStorage({namespace: sceneModuleConfig.moduleKey})
    const key = `RN_ZadudidarazUrede_User_${userId}_FunctionGuide_ShowInfo`
    const kept = await storage.get(key)
    const shownIds: unknown[] = Array.isArray(kept) ? kept : []
    const guide = nextGuide(guides, name, shownIds)
    if (!guide || configGuideHadShow) return
    const answer = await showGuideDialogView({guideContent: encryptByBase64(guide)})
    if (String(answer?.showSuccess) !== '1') return
    await storage.save(key, [...shownIds, guide.id])
    if (String(answer?.closeType) === '1') setElementId(guide.elementId ?? '')
  })
  useEffect(() => {
    // Wait until the screen is visible again, as the user may have opened another page before the list arrived.
    if (!isSeen || guides === lastGuides.current) return
    lastGuides.current = guides
    // Show guides one after another, as a newer list may arrive while the user is still looking at a guide.
    if (guides.length) offered.current = offered.current.then(() => offer()).catch(reportError)
  }, [guides, isSeen])

  return {elementId, close: () => setElementId('')}
}
