import {ListView, Text} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {SwipeDeleteButton, useDeleteSwipe} from '../../common/page/SwipeDeleteButton'
import type {SceneInfo} from '../../core/types'
import {AddToSiriButton} from './AddToSiriButton'
import {SCENE_ITEM_HEIGHT, SceneItem, type SceneItemProps} from './SceneItem'
import type {SceneLists} from './sceneLists'

/**
 * Props shared by all cards of a list. The React Compiler memoizes them, so that only cards whose scene changes
 * re-render.
 */
export interface SceneCardProps extends Omit<SceneItemProps, 'item'> {
  /** Analytics ID of the delete button behind each row. */
  deleteId: string
  /** Whether rows can be swiped to delete their scene. */
  canSwipe?: boolean
  onAddToSiri(): void
  showDeleteModal(scene: SceneInfo): void
}

const GAP = 12
const ROW_HEIGHT = SCENE_ITEM_HEIGHT + GAP

/** Manual scenes, followed by automations. Each row can be swiped to reveal its delete button. */
export function SceneSwipeList({lists, cards}: {lists: SceneLists; cards: SceneCardProps}) {
  /** Section in which a row was last swiped open. */
  const [openSection, setOpenSection] = useState<'manual' | 'auto'>()
  return (
    <View style={styles.sections}>
      <Section
        title={t('smart_scene_main_manual')}
        data={lists.sceneList}
        cards={cards}
        isClosed={openSection === 'auto'}
        onRowOpen={() => setOpenSection('manual')}
      >
        <AddToSiriButton onPress={cards.onAddToSiri} />
      </Section>
      <Section
        title={t('smart_scene_main_auto')}
        data={lists.autoList}
        cards={cards}
        isClosed={openSection === 'manual'}
        onRowOpen={() => setOpenSection('auto')}
      />
    </View>
  )
}

interface SectionProps {
  title: string
  data: SceneInfo[]
  cards: SceneCardProps
  /** Whether a row of the other section is open, so that this section closes its own. */
  isClosed: boolean
  onRowOpen(): void
  /** Content at the end of the title row. */
  children?: React.ReactNode
}

function Section({title, data, cards, isClosed, onRowOpen, children}: SectionProps) {
  const {deleteId, canSwipe = true, showDeleteModal, onAddToSiri, ...itemProps} = cards
  const swipe = useDeleteSwipe(canSwipe)
  if (data.length === 0) return null
  return (
    <View>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
      <ListView
        data={data}
        scrollEnabled={false}
        keyExtractor={getSceneKey}
        getItemLayout={getRowLayout}
        bgColor="transparent"
        ListFooterComponent={null}
        contentContainerStyle={styles.rows}
        {...swipe}
        isClosed={isClosed}
        onRowOpen={onRowOpen}
        swipeGestureBegan={itemProps.checkCanEdit}
        renderItem={({item}) => <SceneItem item={item} {...itemProps} />}
        renderHiddenItem={({item}) => <SwipeDeleteButton elementId={deleteId} onPress={() => showDeleteModal(item)} />}
        actionsOf={item => (canSwipe ? [{label: t('common_delete'), onPress: () => showDeleteModal(item)}] : [])}
      />
    </View>
  )
}

const getSceneKey = ({smartType, id}: SceneInfo) => `${smartType}-${id}`
const getRowLayout = (_: unknown, index: number) => ({length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index})

const styles = StyleSheet.create({
  sections: {gap: 4},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44},
  title: {fontWeight: 'bold'},
  rows: {gap: GAP, paddingBottom: GAP},
})
