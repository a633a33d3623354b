import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useEffect, useState} from 'react'
import {dispatch, readApp} from '../../core/appModel'
import type {Id} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'

/** The scene that a widget of the phone asked to run: its card runs it once. */
export function useWidgetScene({atLaunch = true} = {}) {
  const [widgetSceneId, setWidgetSceneId] = useState<Id>(() => (atLaunch ? launchedScene() : ''))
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
  useEffect(() => {
    if (!asked) return
    const timer = setTimeout(() => setWidgetSceneId(''), 1000)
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
