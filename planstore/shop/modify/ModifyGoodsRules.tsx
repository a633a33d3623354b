import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {PageFrame} from '../../common/look/PageFrame'
import {protectModuleConfig} from '../../core/settings/config'
import {useScreenParams} from '../../core/useScreenParams'

/** Translation keys of a rule's texts. */
interface Rule {
  title?: string
  subtitle?: string
  paragraphs: string[]
}

const appStoreRules: Rule[] = [
  {
    title: 'service_ios_modify_plan_in_same_level_title',
    paragraphs: ['service_ios_modify_plan_same_level_txt'],
  },
  {
    title: 'service_ios_modify_plan_to_different_level_title',
    paragraphs: ['service_ios_modify_plan_to_different_level_txt', 'service_ios_modify_plan_to_different_level_txt2'],
  },
]
const rulesOutsideAppStore: Rule[] = [
  {
    title: 'service_modify_plan_upgrade_title',
    subtitle: 'service_modify_plan_upgrade_to_month_title',
    paragraphs: ['service_modify_plan_upgrade_to_monthly_txt'],
  },
  {
    subtitle: 'service_modify_plan_upgrade_to_yearly_title',
    paragraphs: ['service_modify_plan_upgrade_to_yearly_txt'],
  },
  {
    title: 'service_modify_plan_downgrade_title',
    paragraphs: ['service_modify_plan_downgrade_txt'],
  },
]

/** Screen that explains what happens to the current plan when it is changed. */
export function ModifyGoodsRules() {
  const params = useScreenParams<'ModifyGoodsRules'>()
  const {colors} = usePluginTheme()
  const canBuyInAppStore = protectModuleConfig.appleFlag === 1
  const inAppStore = params.inAppStore ?? canBuyInAppStore
  const rules = inAppStore ? appStoreRules : rulesOutsideAppStore
  return (
    <PageFrame
      background={colors.c43}
      header={<Header title={t('vasGoods:service_modify_plan_rules')} />}
      scroll={{contentContainerStyle: styles.page}}
    >
      {rules.map(({title, subtitle, paragraphs}) => (
        <View key={title ?? subtitle}>
          {title && (
            <AppText size={16} color={colors.c76} style={styles.title}>
              {t(`vasGoods:${title}`)}
            </AppText>
          )}
          {subtitle && (
            <AppText size={14} color={colors.c40} style={styles.subtitle}>
              {t(`vasGoods:${subtitle}`)}
            </AppText>
          )}
          <View style={styles.paragraphs}>
            {paragraphs.map(paragraph => (
              <AppText key={paragraph} size={14} color={colors.c41} style={styles.paragraph}>
                {t(`vasGoods:${paragraph}`)}
              </AppText>
            ))}
          </View>
        </View>
      ))}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  page: {paddingTop: 5, paddingHorizontal: 20, paddingBottom: 40},
  title: {marginTop: 15, fontWeight: 'bold'},
  subtitle: {marginTop: 12, fontWeight: 'bold'},
  paragraphs: {marginTop: 8},
  paragraph: {lineHeight: 21},
})
