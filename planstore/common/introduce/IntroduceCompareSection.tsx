import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {getImage} from '../../core/images/getImage'
import {getServiceTitle} from '../../core/texts/getServiceTitle'
import {ComparisonMark} from '../plans/ComparisonMark'
import {MarkedText} from '../prices/MarkedText'
import {type ComparisonRow, getComparisonRows} from './getComparisonRows'
import {IntroduceBlock} from './IntroduceBlock'
import {SdCardComparePopup} from './SdCardComparePopup'

/** Table that compares what a camera offers without and with a plan. */
export function IntroduceCompareSection() {
  const {colors} = usePluginTheme()
  const dataCache = useStore(state => state.dataCache)
  const rows = getComparisonRows(dataCache)
  const [isSdCardPopupOpen, setSdCardPopupOpen] = useState(false)
  const noPlanTitle = t('service_introduce_comparison_no_plan')
  const planTitle = getServiceTitle()
  const linkText = t('service_introduction_compare_with_sd', {param0: planTitle})
  return (
    <IntroduceBlock title={t('service.introduce.title')}>
      <View style={styles.row}>
        <ColumnHead title={noPlanTitle} color={colors.c41} backgroundColor={colors.c54} />
        <ColumnHead title={planTitle} color={colors.c203} backgroundColor={colors.c203_10} />
      </View>
      {rows.map(row => (
        <View key={row.text} style={styles.row}>
          <Cell row={row} columnTitle={noPlanTitle} isPlan={false} />
          <Cell row={row} columnTitle={planTitle} isPlan />
        </View>
      ))}
      <TouchableView
        elementId="vipStrategyIntroduce_SDcompare_583a45"
        style={styles.link}
        onPress={() => setSdCardPopupOpen(true)}
      >
        <AppText size={14} color={colors.c203} style={styles.linkText}>
          {`${linkText} >`}
        </AppText>
      </TouchableView>
      <SdCardComparePopup visible={isSdCardPopupOpen} onClose={() => setSdCardPopupOpen(false)} />
    </IntroduceBlock>
  )
}

function ColumnHead({title, color, backgroundColor}: {title: string; color: string; backgroundColor: string}) {
  return (
    <View style={[styles.cell, styles.head, {backgroundColor}]}>
      <AppText size={14} color={color} style={styles.title}>
        {title}
      </AppText>
    </View>
  )
}

interface CellProps {
  row: ComparisonRow
  columnTitle: string
  /** Whether the cell is in the column for cameras with a plan. */
  isPlan: boolean
}

function Cell({row, columnTitle, isPlan}: CellProps) {
  const {colors} = usePluginTheme()
  const isIncluded = isPlan || row.isFree
  const checkOrCross = getImage(isIncluded ? 'Icon_gou' : 'Icon_cha')
  return (
    <View style={[styles.cell, {backgroundColor: isPlan ? colors.c203_05 : colors.c54a}]}>
      <View style={[styles.benefit, !isIncluded && styles.missing]}>
        <ComparisonMark isIncluded={isIncluded} subject={columnTitle}>
          <FastImage source={checkOrCross} resizeMode="contain" style={styles.mark} />
        </ComparisonMark>
        <MarkedText
          size={12}
          color={colors.c40}
          markColor={isPlan ? colors.c203 : colors.c40}
          text={getBenefitText(row, isPlan)}
          style={styles.text}
        />
      </View>
    </View>
  )
}

function getBenefitText({text, counts}: ComparisonRow, isPlan: boolean): string {
  if (!counts) return t(text)
  const [withoutPlan, withPlan] = counts
  return t(text, {param0: isPlan ? withPlan : withoutPlan})
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 5},
  cell: {flex: 1, justifyContent: 'center', minHeight: 40, paddingHorizontal: 8, paddingVertical: 4},
  head: {minHeight: 36, borderTopStartRadius: 10, borderTopEndRadius: 10},
  title: {fontWeight: '600', textAlign: 'center'},
  benefit: {flexDirection: 'row', alignItems: 'center', gap: 6},
  missing: {opacity: 0.5},
  mark: {width: 13, height: 13},
  text: {flex: 1},
  link: {alignSelf: 'center', minHeight: 44, justifyContent: 'center', marginTop: 6},
  linkText: {fontWeight: 'bold', textAlign: 'center', textDecorationLine: 'underline'},
})
