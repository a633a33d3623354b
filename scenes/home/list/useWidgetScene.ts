import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {dispatch, readApp} from '../../core/appModel'
import type {Id} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'

/**
 * Tracks the scene that a widget on the phone asked to run, so that its card runs it once. Only the home screen uses
 * this: a device's scene list on top of it receives the same message and would run the scene a second time.
 */
export function useWidgetScene() {
  const [widgetSceneId, setWidgetSceneId] = useState<Id>(launchedScene)
  const [asked, setAsked] = useState(0)
  useSceneMessages(
    {
      tabChange({from, sceneId}) {
        if (from !== 'widget' || !sceneId) return
        setWidgetSceneId(sceneId)
        setAsked(count => count + 1)
      },
    },
    {wrapped: true},
  )
  // Drop the request if no card has handled it by then. After a launch, wait longer because the list isn't loaded yet.
  useEffect(() => {
    const timer = setTimeout(() => setWidgetSceneId(''), asked ? 1000 : 30_000)
    return () => clearTimeout(timer)
  }, [asked])
  return {
    widgetSceneId,
    onWidgetRun() {
      setWidgetSceneId('')
      dispatch.app.update({sceneId: ''})
    },
  }
}

function launchedScene(): Id {
  const {from, sceneId} = readApp()
  return !isAndroid() && from === 'widget' ? sceneId : ''
}
