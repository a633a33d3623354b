import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {kitSizes} from '@app/services/ui/kitSizes'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {useNavigate} from '../../core/navigation'
import {buildInfo} from '../../core/settings/buildInfo'
import {protectModuleConfig} from '../../core/settings/config'
import {PlanIcon} from '../look/PlanIcon'
import {FaqItem} from './FaqItem'
import {fetchFaqEntries} from './fetchFaqEntries'
import {IntroduceBlock} from './IntroduceBlock'

/** First two FAQ entries, with a link to the full list. The bottom margin leaves room for the page's footer. */
export function IntroduceFaqSection({style}: {style?: StyleProp<ViewStyle>}) {
  const {colors, isRTL} = usePluginTheme()
  const go = useNavigate()
  const {data: faqEntries = []} = useLoad({load: fetchFaqEntries})
  const [firstEntry, secondEntry] = faqEntries
  return (
    <IntroduceBlock title={t('service.introduce.faq')} style={[{marginBottom: kitSizes.bottomHeight + 30}, style]}>
      {firstEntry && <FaqItem faq={firstEntry} elementId="vipStrategyIntroduce_faq1_e73230" />}
      {secondEntry && <FaqItem faq={secondEntry} elementId="vipStrategyIntroduce_faq2_2acf85" style={styles.last} />}
      <TouchableView
        elementId="vipStrategyIntroduce_faq_88eb18"
        style={styles.more}
        onPress={() => go({route: 'vipStrategyFAQList', how: 'push'})}
      >
        <AppText size={14} color={colors.c10}>
          {t('service.more.faq')}
        </AppText>
        <PlanIcon name="common_icon_nextarrow" size={12} color={colors.c10} style={isRTL && styles.mirrored} />
      </TouchableView>
      {protectModuleConfig.isTest && (
        <AppText size={10} color={colors.c42} style={styles.version}>
          {`v${buildInfo.version}_${buildInfo.timestap}`}
        </AppText>
      )}
    </IntroduceBlock>
  )
}

const styles = StyleSheet.create({
  last: {borderBottomWidth: 0},
  more: {flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, minHeight: 44},
  mirrored: {transform: [{scaleX: -1}]},
  version: {alignSelf: 'flex-end'},
})
