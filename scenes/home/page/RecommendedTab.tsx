import {isMainland} from '@app/runtime/edition/edition'
import {useReturn} from '@app/runtime/screen/useReturn'
import {StyleSheet} from 'react-native'
import {useFamilyData} from '../../common/scene/useFamilyData'
import {readApp} from '../../core/appModel'
import {checkCanEdit} from '../../core/checkCanEdit'
import {sceneModuleConfig} from '../../core/config'
import {openScreen} from '../../core/openScreen'
import type {SceneNavigation} from '../../core/routes'
import {RecommendTemplateTypeList} from '../../core/services/recommendServices'
import {buildTabLoadOptions, type TabListProps} from '../buildTabLoadOptions'
import {ListPlaceholder} from '../ListPlaceholder'
import {TabPanel} from '../TabPanel'
import {useHomeMessages} from '../useHomeMessages'
import {useListMinHeight} from '../useListMinHeight'
import {TemplateCard} from './TemplateCard'
import {parseTemplates, type Template} from './templates'

/** Tab with the scenes recommended for this home. Each card opens the setup of its scene. */
export function RecommendedTab({navigation, ...tabProps}: TabListProps & {navigation: SceneNavigation}) {
  const height = useListMinHeight()
  const list = useFamilyData({
    key: 'RN_Recommend_Data_FamilyId_RecommendScenes_SceneList',
    requestData: familyId => RecommendTemplateTypeList({familyId}),
    parseData: parseTemplates,
    isEmpty: templates => templates.length === 0,
    delaysFailure: true,
    ...buildTabLoadOptions(tabProps),
  })
  const {value: templates = [], reload, refetch} = list
  // The user may have added a device in the meantime, which can make other scenes available.
  useReturn(() => void refetch())
  useHomeMessages({refreshRecommend: () => void reload()})

  function openTemplate({triggerType, recommendSceneType}: Template) {
    const {role, familyId} = readApp()
    if (!checkCanEdit(role)) return
    const {autoDetailPage, sceneSetting} = sceneModuleConfig
    openScreen(navigation, triggerType === 'auto' ? autoDetailPage : sceneSetting, {recommendSceneType, familyId})
  }
  const isEmpty = templates.length === 0
  return (
    <TabPanel isVisible={tabProps.autoHeight} style={!isEmpty && styles.cards}>
      {isEmpty && (
        <ListPlaceholder
          list={list}
          height={height}
          refreshId="recommend_networkRefresh_00007"
          onRefresh={() => void reload()}
        />
      )}
      {templates.map((template, index) => (
        <TemplateCard
          key={template.recommendSceneType}
          template={template}
          isFirst={index === 0}
          onPress={openTemplate}
        />
      ))}
    </TabPanel>
  )
}

const styles = StyleSheet.create({cards: {paddingBottom: isMainland() ? 60 : 120, gap: 12}})
