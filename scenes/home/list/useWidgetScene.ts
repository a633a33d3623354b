import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {dispatch, readApp} from '../../core/appModel'
import {isOpenedByAgent} from '../../core/isOpenedByAgent'
import type {Id} from '../../core/types'
import {useHomeMessages} from '../useHomeMessages'

interface WidgetRequest {
  sceneId: Id
  /** Time after which the request is dropped if no card has handled it, in milliseconds. */
  timeoutMs: number
}

/** After a launch, the list still has to load. */
const LAUNCH_TIMEOUT_MS = 30_000
const MESSAGE_TIMEOUT_MS = 1000

/**
 * Tracks the scene that a widget on the phone asked to run, so that its card runs it once. Not for a device's scene
 * list, which would run it again if it's open above the home screen.
 */
export function useWidgetScene() {
  const [request, setRequest] = useState(getRequestFromLaunch)
  useHomeMessages({
    tabChange({from, sceneId}) {
      // The list in the host app's tab also receives the message and runs the scene.
      if (isOpenedByAgent(readApp())) return
      if (from === 'widget' && sceneId) setRequest({sceneId, timeoutMs: MESSAGE_TIMEOUT_MS})
    },
  })
  useEffect(() => {
    if (!request) return
    const timer = setTimeout(() => setRequest(undefined), request.timeoutMs)
    return () => clearTimeout(timer)
  }, [request])
  return {
    widgetSceneId: request?.sceneId,
    onWidgetRun() {
      setRequest(undefined)
      dispatch.app.update({sceneId: ''})
    },
  }
}

function getRequestFromLaunch(): WidgetRequest | undefined {
  // On Android, widgets request a run only by message.
  if (isAndroid()) return undefined
  const {from, sceneId} = readApp()
  if (from !== 'widget' || !sceneId) return undefined
  return {sceneId, timeoutMs: LAUNCH_TIMEOUT_MS}
}
