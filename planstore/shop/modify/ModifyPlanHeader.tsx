import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {useGoodsContext} from '../shared/useGoodsContext'
import {useOpenGoodsRoute} from '../shared/useOpenGoodsRoute'
import {InfoIcon} from './InfoIcon'

/** Header of the screen for changing a plan. `inAppStore`: whether the App Store's rules apply to the change. */
export function ModifyPlanHeader({inAppStore}: {inAppStore?: boolean | undefined}) {
  const {colors} = usePluginTheme()
  const {chargeType} = useGoodsContext()
  const openGoodsRoute = useOpenGoodsRoute()
  return (
    <Header
      bgColor="transparent"
      backIconColor={colors.c43}
      left={
        <AppText role="heading" size={17} color={colors.c43} numberOfLines={2} style={styles.title}>
          {t('vasGoods:service_plan_details_modify_subscription')}
        </AppText>
      }
      right={
        <TouchableView
          elementId={`${chargeType}_GradeSpecificationGoodsModify_TopRightDoubt_bdde00`}
          aria-label={t('vasGoods:service_modify_plan_rules')}
          onPress={() => openGoodsRoute('ModifyGoodsRules', {inAppStore})}
          style={styles.rules}
        >
          <InfoIcon size={18} color={colors.c43} />
        </TouchableView>
      }
    />
  )
}

const styles = StyleSheet.create({
  title: {maxWidth: 220, fontWeight: 'bold'},
  rules: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
})
