import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {useRoute} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {PageFrame} from '../../common/look/PageFrame'
import type {Routes} from '../../core/routes'
import {protectModuleConfig} from '../../core/settings/config'

interface Rule {
  title?: string
  subTitle?: string
  content: string[]
}

const rules: Record<'appStore' | 'residual', Rule[]> = {
  appStore: [
    {
      title: 'service_ios_modify_plan_in_same_level_title',
      content: ['service_ios_modify_plan_same_level_txt'],
    },
    {
      title: 'service_ios_modify_plan_to_different_level_title',
      content: ['service_ios_modify_plan_to_different_level_txt', 'service_ios_modify_plan_to_different_level_txt2'],
    },
  ],
  residual: [
    {
      title: 'service_modify_plan_upgrade_title',
      subTitle: 'service_modify_plan_upgrade_to_month_title',
      content: ['service_modify_plan_upgrade_to_monthly_txt'],
    },
    {
      subTitle: 'service_modify_plan_upgrade_to_yearly_title',
      content: ['service_modify_plan_upgrade_to_yearly_txt'],
    },
    {title: 'service_modify_plan_downgrade_title', content: ['service_modify_plan_downgrade_txt']},
  ],
}

/** Screen that explains what happens to the current plan when it is changed. */
export function ModifyGoodsRules() {
  const {params} = useRoute() as {params?: Routes['ModifyGoodsRules']}
  const inAppStore = params?.inAppStore ?? protectModuleConfig.appleFlag === 1
  const {colors} = usePluginTheme()
  const text = (key: string, size: number, color: string, style: object) => (
    <AppText key={key} size={size} color={color} style={style}>
      {t(`vasGoods:${key}`)}
    </AppText>
  )
  return (
    <PageFrame
      background={colors.c43}
      header={<Header title={t('vasGoods:service_modify_plan_rules')} />}
      scroll={{contentContainerStyle: styles.page}}
    >
      {rules[inAppStore ? 'appStore' : 'residual'].map(({title, subTitle, content}) => (
        <View key={title ?? subTitle}>
          {title && text(title, 16, colors.c76, styles.title)}
          {subTitle && text(subTitle, 14, colors.c40, styles.subTitle)}
          <View style={styles.paragraphs}>{content.map(key => text(key, 14, colors.c41, styles.paragraph))}</View>
        </View>
      ))}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  page: {paddingTop: 5, paddingHorizontal: 20, paddingBottom: 40},
  title: {marginTop: 15, fontWeight: 'bold'},
  subTitle: {marginTop: 12, fontWeight: 'bold'},
  paragraphs: {marginTop: 8},
  paragraph: {lineHeight: 21},
})
