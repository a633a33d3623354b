import {isMainland} from '@app/runtime/edition'
import {StyleSheet} from 'react-native'
import {useFamilyReply} from '../../common/useFamilyReply'
import {readApp} from '../../core/appModel'
import {openScreen, type SceneNavigation} from '../../core/openScreen'
import {sceneModuleConfig} from '../../core/sceneModuleConfig'
import {getMixtureHomeList} from '../../core/services/sceneServices'
import type {SceneInfo} from '../../core/types'
import {useSceneMessages} from '../../core/useSceneMessages'
import {HomeModeCard} from '../homemode/HomeModeCard'
import {TabPanel} from '../TabPanel'
import {useAreaHeight} from '../useAreaHeight'
import {type TabReports, useTabReports} from '../useTabReports'
import {SceneSections} from './SceneSections'
import {hasScenes, readSceneLists, withEnabled} from './sceneLists'
import {useNewScenes} from './useNewScenes'
import {useSceneCommands} from './useSceneCommands'
import {useWidgetNotice} from './useWidgetNotice'
import {useWidgetScene} from './useWidgetScene'

interface SceneListProps extends TabReports {
  navigation: SceneNavigation
  /** Covers the page while the server works. */
  showLoadingFunc(on: boolean): void
}

/** The scenes and automations of the current family. */
export function SceneList({navigation, showLoadingFunc, ...reports}: SceneListProps) {
  const height = useAreaHeight()
  const lists = useFamilyReply({
    key: 'RN_REZodozodarori_Data_FamilyId_Custom',
    ask: familyId => getMixtureHomeList({familyId, uuid: readApp().uuid}),
    read: readSceneLists,
    isEmpty: value => !hasScenes(value),
  })
  const {value, status, ended, reload, change} = lists
  useTabReports(lists, reports)
  useWidgetNotice(status === 'ready' ? ended : undefined)
  const {newIds, forget} = useNewScenes(ended)
  const widget = useWidgetScene({atLaunch: true})
  useSceneMessages(
    {
      refreshList: reload,
      FAMILY_REFRESH({smartType}) {
        if (smartType === 'scene') void reload()
      },
    },
    {wrapped: true},
  )
  const commands = useSceneCommands(
    {
      setLoading: showLoadingFunc,
      setEnabled: (id, enable) => change(value => withEnabled(value, id, enable)),
      edit(scene: SceneInfo) {
        openScreen(navigation, sceneModuleConfig.editScene, {selectedSceneInfo: scene}, {encodeScene: true})
        if (Number(scene.id) > 0) forget(scene.id)
      },
      onDeleted: forget,
    },
    {undoAfter: 300, toastOn13034: false},
  )
  return (
    <TabPanel autoHeight={reports.autoHeight} style={value && hasScenes(value) && styles.cards}>
      {isMainland() && <HomeModeCard navigation={navigation} isQuiet={status === 'failed'} />}
      <SceneSections
        lists={lists}
        areaHeight={height}
        cards={{
          ...commands,
          ...widget,
          from: 'scene_index',
          deleteId: '$scene_index_delete_scene_137d7a',
          storageNewSceneIds: newIds,
          onAddToSiri: () => openScreen(navigation, sceneModuleConfig.sceneSiriList, {familyId: readApp().familyId}),
        }}
      />
    </TabPanel>
  )
}

const styles = StyleSheet.create({cards: {paddingBottom: isMainland() ? 30 : 90}})
