import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {dispatch, readApp} from '../../core/appModel'
import type {Id} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'

/**
 * The scene that a widget of the phone asked to run: its card runs it once. Only the home screen answers, since a device's list
 * over it hears the same message, and would run the scene a second time.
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
  // What has found no card by then is no longer waited for. At launch the list has yet to come.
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
