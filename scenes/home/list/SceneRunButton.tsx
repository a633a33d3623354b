import {t} from '@app/runtime/i18n/t'
import type {SceneInfo} from '../../core/types'
import {RunButton} from '../run/RunButton'
import {type RunHandlers, useSceneRun} from './useSceneRun'

interface SceneRunButtonProps extends RunHandlers {
  scene: SceneInfo
  /** Whether a widget on the phone asked to run this scene. */
  isRequestedByWidget: boolean
  disabled: boolean | undefined
  elementId: string
}

/** Button that runs a manual scene. The run's state is local, so that other cards don't re-render. */
export function SceneRunButton({scene, isRequestedByWidget, disabled, elementId, ...handlers}: SceneRunButtonProps) {
  const {status, run} = useSceneRun(scene, isRequestedByWidget, handlers)
  return (
    <RunButton
      status={status}
      label={`${scene.name}: ${t('smart_recommendation_guide_settings_button')}`}
      disabled={disabled}
      elementId={elementId}
      onPress={run}
    />
  )
}
