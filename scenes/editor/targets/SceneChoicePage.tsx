import type {BottomConfirmButtonProps} from '@app/kits/scene/BottomConfirmButton'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import type {Load} from '@app/runtime/screen/useLoad'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {OptionCard} from '../../common/page/OptionCard'
import {TitledPage} from '../../common/page/TitledPage'
import {getVelariImageUri} from '../../core/images'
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
export function SceneChoicePage({title, tip, scenes, confirm, renderScene}: SceneChoicePageProps) {
  const {status, data = [], reload} = scenes
  const hasRows = status === 'ready' && data.length > 0
  return (
    <TitledPage
      title={title}
      tip={tip}
      loading={status === 'loading'}
      confirm={hasRows ? confirm : undefined}
      extendsToBottom={!hasRows}
    >
      {hasRows && <OptionCard>{data.map((scene, index) => renderScene(scene, index === data.length - 1))}</OptionCard>}
      {status === 'ready' && !hasRows && (
        <EmptyView
          emptyImage={getVelariImageUri('common_pic_smart')}
          content={t('smart_scene_main_scene_empty')}
          style={styles.fill}
        />
      )}
      {status === 'failed' && <NetworkErrorView onRefresh={() => void reload()} style={styles.fill} />}
    </TitledPage>
  )
}

const styles = StyleSheet.create({
  fill: {flexGrow: 1},
})
