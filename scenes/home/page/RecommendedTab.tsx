import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {useReturn} from '@app/runtime/screen/useReturn'
import {StyleSheet} from 'react-native'
import {useFamilyData} from '../../common/scene/useFamilyData'
import {readApp} from '../../core/appModel'
import {checkCanEdit} from '../../core/checkCanEdit'
import {sceneModuleConfig} from '../../core/config'
import {getVelariImageUri} from '../../core/images'
import {openScreen} from '../../core/openScreen'
import type {SceneNavigation} from '../../core/routes'
import {RecommendTemplateTypeList} from '../../core/services/recommendServices'
import {useSceneMessages} from '../../core/useSceneMessages'
import {buildTabLoadOptions, type TabListProps} from '../buildTabLoadOptions'
import {ListSpinner} from '../ListSpinner'
import {TabPanel} from '../TabPanel'
import {useListMinHeight} from '../useListMinHeight'
import {TemplateCard} from './TemplateCard'
import {parseTemplates, type Template} from './templates'

/** Tab with the scenes recommended for this home. Each card opens the setup of its scene. */
export function RecommendedTab({navigation, ...tabProps}: TabListProps & {navigation: SceneNavigation}) {
  const height = useListMinHeight()
  const {value, status, errorMsg, reload} = useFamilyData({
    key: 'RN_Recommend_Data_FamilyId_RecommendScenes_SceneList',
    requestData: familyId => RecommendTemplateTypeList({familyId}),
    parseData: parseTemplates,
    isEmpty: templates => templates.length === 0,
    ...buildTabLoadOptions(tabProps),
  })
  // The user may have added a device in the meantime, which can make other scenes available.
  useReturn(() => void reload({quiet: true}))
  useSceneMessages({refreshRecommend: () => void reload()}, {acceptsWrapped: true})

  const open = ({triggerType, recommendSceneType}: Template) => {
    const {role, familyId} = readApp()
    if (!checkCanEdit(role)) return
    const {autoDetailPage, sceneSetting} = sceneModuleConfig
    openScreen(navigation, triggerType === 'auto' ? autoDetailPage : sceneSetting, {recommendSceneType, familyId})
  }
  return (
    <TabPanel autoHeight={tabProps.autoHeight} style={Boolean(value?.length) && styles.cards}>
      {status === 'loading' && !value && <ListSpinner height={height} />}
      {status === 'failed' && !value && (
        <NetworkErrorView
          height={height}
          errorMsg={errorMsg}
          elementId="recommend_networkRefresh_00007"
          onRefresh={() => void reload()}
        />
      )}
      {/* Without a home there is no request, so `status` is `ready` while `value` is undefined. */}
      {(value ? value.length === 0 : status === 'ready') && (
        <EmptyView
          height={height}
          emptyImage={getVelariImageUri('common_pic_smart')}
          content={t('smart_scene_main_scene_empty')}
        />
      )}
      {value?.map((template, index) => (
        <TemplateCard key={template.recommendSceneType} template={template} isFirst={index === 0} onPress={open} />
      ))}
    </TabPanel>
  )
}

const styles = StyleSheet.create({cards: {paddingBottom: isMainland() ? 60 : 120, gap: 12}})
