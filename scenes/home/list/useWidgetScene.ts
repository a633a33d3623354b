import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {dispatch, readApp} from '../../core/appModel'
import type {Id} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'

/**
 * Tracks the scene that a widget on the phone asked to run, so that its card runs it once. Not for a device's scene
 * list, which would run it again if it's open above the home screen.
 */
export function useWidgetScene() {
  const [widgetSceneId, setWidgetSceneId] = useState<Id>(getSceneIdFromLaunch)
  const [requestCount, setRequestCount] = useState(0)
  useSceneMessages(
    {
      tabChange({from, sceneId}) {
        if (from !== 'widget' || !sceneId) return
        setWidgetSceneId(sceneId)
        setRequestCount(count => count + 1)
      },
    },
    {acceptsWrapped: true},
  )
  // Drop the request if no card handles it in time. After a launch, wait longer because the list isn't loaded yet.
  useEffect(() => {
    const timer = setTimeout(() => setWidgetSceneId(''), requestCount ? 1000 : 30_000)
    return () => clearTimeout(timer)
  }, [requestCount])
  return {
    widgetSceneId,
    onWidgetRun() {
      setWidgetSceneId('')
      dispatch.app.update({sceneId: ''})
    },
  }
}

function getSceneIdFromLaunch(): Id {
  const {from, sceneId} = readApp()
  return !isAndroid() && from === 'widget' ? sceneId : ''
}
