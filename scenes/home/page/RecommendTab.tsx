import {Toast} from '@app/kits/scene/appKit'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {isMainland} from '@app/runtime/edition'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, View} from 'react-native'
import {useFamilyReply} from '../../common/useFamilyReply'
import {readApp} from '../../core/appModel'
import {canEdit} from '../../core/currentFamily'
import {openScreen, type SceneNavigation} from '../../core/openScreen'
import {sceneModuleConfig} from '../../core/sceneModuleConfig'
import {RecommendTemplateTypeList} from '../../core/services/recommendServices'
import {useSceneMessages} from '../../core/useSceneMessages'
import {useAreaHeight} from '../useAreaHeight'
import {type TabReports, useTabReports} from '../useTabReports'
import {Waiting} from '../Waiting'
import {TemplateCard} from './TemplateCard'
import {readTemplates, type Template} from './templates'

/** Scenes that the makers recommend to this family, each with a card that leads to its set-up. */
export function RecommendTab({navigation, ...reports}: TabReports & {navigation: SceneNavigation}) {
  const {colors} = usePluginTheme()
  const height = useAreaHeight()
  const templates = useFamilyReply({
    key: 'RN_Recommend_Data_FamilyId_RecommendScenes_SceneList',
    ask: familyId => RecommendTemplateTypeList({familyId}),
    read: readTemplates,
  })
  const {value, status, reload} = templates
  useTabReports(templates, reports)
  useSceneMessages({refreshRecommend: reload}, {wrapped: true})

  const open = ({triggerType, recommendSceneType}: Template) => {
    const {role, familyId} = readApp()
    if (!canEdit(role)) return Toast.info(t('smart_scene_member_edit_scene_tips'))
    const {autoDetailPage, sceneSetting} = sceneModuleConfig
    openScreen(navigation, triggerType === 'auto' ? autoDetailPage : sceneSetting, {recommendSceneType, familyId})
  }
  return (
    <View
      style={[
        styles.area,
        {backgroundColor: colors.c43, minHeight: height},
        !reports.autoHeight && {maxHeight: height},
      ]}
    >
      {status === 'loading' && !value && <Waiting height={height} />}
      {status === 'failed' && !value && (
        <NetworkErrorView height={height} elementId="recommend_networkRefresh_00007" onRefresh={reload} />
      )}
      {value?.length === 0 && <EmptyView height={height} content={t('smart_scene_main_scene_empty')} />}
      {value?.map((template, index) => (
        <TemplateCard key={template.recommendSceneType} template={template} isFirst={index === 0} onPress={open} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {paddingHorizontal: 10, paddingBottom: isMainland() ? 60 : 120, gap: 12, overflow: 'hidden'},
})
