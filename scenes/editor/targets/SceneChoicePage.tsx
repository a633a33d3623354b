import type {BottomConfirmButtonProps} from '@app/kits/scene/BottomConfirmButton'
import {t} from '@app/runtime/i18n/t'
import type {Load} from '@app/runtime/screen/useLoad'
import type {ReactNode} from 'react'
import {LoadedPage} from '../../common/page/LoadedPage'
import {OptionCard} from '../../common/page/OptionCard'
import type {SceneChoice} from './useSceneChoices'

interface SceneChoicePageProps {
  title: string
  tip: string
  scenes: Load<SceneChoice[]>
  /** Confirm button, displayed only when there are scenes to choose from. */
  confirm?: BottomConfirmButtonProps
  renderScene(scene: SceneChoice, isLast: boolean): ReactNode
}

/** Screen layout for choosing the scene that an action refers to. */
export function SceneChoicePage({scenes, renderScene, ...page}: SceneChoicePageProps) {
  const {data = []} = scenes
  return (
    <LoadedPage
      {...page}
      load={scenes}
      hasRows={data.length > 0}
      placeholder={{emptyText: t('smart_scene_main_scene_empty')}}
    >
      <OptionCard>{data.map((scene, index) => renderScene(scene, index === data.length - 1))}</OptionCard>
    </LoadedPage>
  )
}
