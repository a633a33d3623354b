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
  const rows = getComparisonRows(useStore(({dataCache}) => dataCache))
  const [isOpen, setOpen] = useState(false)
  const columns = [t('service_introduce_comparison_no_plan'), getServiceTitle()] as const
  const link = t('service_introduction_compare_with_sd', {param0: getServiceTitle()})
  return (
    <IntroduceBlock title={t('service.introduce.title')}>
      <View style={styles.row}>
        {columns.map((title, column) => (
          <View key={title} style={[styles.cell, styles.head, {backgroundColor: column ? colors.c203_10 : colors.c54}]}>
            <AppText size={14} color={column ? colors.c203 : colors.c41} style={styles.title}>
              {title}
            </AppText>
          </View>
        ))}
      </View>
      {rows.map(row => (
        <View key={row.text} style={styles.row}>
          <Cell {...row} column={columns[0]} isPlan={false} />
          <Cell {...row} column={columns[1]} isPlan />
        </View>
      ))}
      <TouchableView
        elementId="vipStrategyIntroduce_SDcompare_583a45"
        style={styles.link}
        onPress={() => setOpen(true)}
      >
        <AppText size={14} color={colors.c203} style={styles.linkText}>
          {`${link} >`}
        </AppText>
      </TouchableView>
      <SdCardComparePopup visible={isOpen} onClose={() => setOpen(false)} />
    </IntroduceBlock>
  )
}

function Cell({text, counts, isFree, column, isPlan}: ComparisonRow & {column: string; isPlan: boolean}) {
  const {colors} = usePluginTheme()
  const isIncluded = isPlan || isFree
  const count = counts && {param0: counts[isPlan ? 1 : 0]}
  return (
    <View style={[styles.cell, {backgroundColor: isPlan ? colors.c203_05 : colors.c54a}]}>
      <View style={[styles.benefit, !isIncluded && styles.missing]}>
        <ComparisonMark isIncluded={isIncluded} feature={column}>
          <FastImage source={getImage(isIncluded ? 'Icon_gou' : 'Icon_cha')} resizeMode="contain" style={styles.mark} />
        </ComparisonMark>
        <MarkedText
          size={12}
          color={colors.c40}
          markColor={isPlan ? colors.c203 : colors.c40}
          text={t(text, count)}
          style={styles.text}
        />
      </View>
    </View>
  )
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
