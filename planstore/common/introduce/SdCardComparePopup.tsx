import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Modal} from '@app/services/ui/Modal'
import {AppText} from '@app/ui/AppText'
import {useScaleSize} from '@app/ui/useScaleSize'
import {ScrollView, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native'
import {useStore} from '../../core/appModel'
import {getServiceTitle} from '../../core/texts/getServiceTitle'
import {PlanIcon} from '../look/PlanIcon'
import {ThemedButton} from '../look/ThemedButton'
import {ComparisonMark} from '../plans/ComparisonMark'
import {getSdCardComparisonRows} from './getSdCardComparisonRows'

/**
 * Returns a function that scales sizes up on wide screens but never down, because the text in the cells doesn't shrink.
 */
function useScaleSizeUp() {
  const scaleSize = useScaleSize()
  return (size: number) => Math.max(size, scaleSize(size))
}

/** Sheet that compares recording to the cloud with recording to an SD card. */
export function SdCardComparePopup({visible = true, onClose}: {visible?: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  const scaleSize = useScaleSize()
  const scaleSizeUp = useScaleSizeUp()
  const dataCache = useStore(state => state.dataCache)
  const rows = getSdCardComparisonRows(dataCache)
  const planTitle = getServiceTitle()
  const columns = [
    {
      key: 'plan',
      title: planTitle,
      headColor: colors.c203_20,
      backgroundColor: colors.c54a,
      markColor: colors.c40,
    },
    {
      key: 'card',
      title: t('service_introduction_compare_sd_card'),
      headColor: colors.c54,
      backgroundColor: colors.c43,
      markColor: colors.c42,
    },
  ] as const
  const line = {borderColor: colors.c64}
  return (
    <Modal
      popup
      maskClosable
      visible={visible}
      onClose={onClose}
      title={t('service_introduction_compare_with_sd', {param0: planTitle})}
      style={[styles.sheet, {width: width - 30}]}
    >
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
        <View style={[styles.table, line]}>
          <View style={{width: scaleSizeUp(112)}}>
            <Cell
              isHead
              text={t('service_introduction_compare_benefits')}
              style={[line, {backgroundColor: colors.c54}]}
            />
            {rows.map(({name}) => (
              <Cell key={name} text={t(name)} style={line} />
            ))}
          </View>
          <ScrollView horizontal bounces={false} showsHorizontalScrollIndicator={false}>
            {columns.map(({key, title, headColor, backgroundColor, markColor}) => (
              <View key={key} style={{width: scaleSize(140), backgroundColor}}>
                <Cell isHead text={title} style={[line, {backgroundColor: headColor}]} />
                {rows.map(row => {
                  const value = row[key]
                  if (typeof value === 'string') return <Cell key={row.name} text={t(value)} style={line} />
                  const mark = {isIncluded: value, subject: `${t(row.name)}, ${title}`, color: markColor}
                  return <Cell key={row.name} mark={mark} style={line} />
                })}
              </View>
            ))}
          </ScrollView>
        </View>
      </ScrollView>
      <ThemedButton elementId="vipStrategyIntroduce_SDCardCompareConfirm_1377o5" onPress={onClose}>
        {t('common.confirm')}
      </ThemedButton>
    </Modal>
  )
}

interface CellProps {
  text?: string
  /** Check mark or cross to show instead of a text. */
  mark?: {isIncluded: boolean; subject: string; color: string}
  isHead?: boolean
  style: StyleProp<ViewStyle>
}

function Cell({text, mark, isHead = false, style}: CellProps) {
  const {colors} = usePluginTheme()
  const scaleSizeUp = useScaleSizeUp()
  return (
    <View style={[styles.cell, {height: scaleSizeUp(isHead ? 40 : 62.5)}, style]}>
      {mark ? (
        <ComparisonMark isIncluded={mark.isIncluded} subject={mark.subject}>
          <PlanIcon name={mark.isIncluded ? 'benefits_basic' : 'benefits_basic2'} size={20} color={mark.color} />
        </ComparisonMark>
      ) : (
        <AppText
          size={12}
          color={colors.c40}
          numberOfLines={isHead ? 2 : 4}
          style={[styles.text, isHead && styles.bold]}
        >
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 15, marginBottom: 25, maxHeight: '90%'},
  scroll: {flexGrow: 0, flexShrink: 1, marginVertical: 16},
  table: {flexDirection: 'row', borderWidth: 1, borderRadius: 10, overflow: 'hidden'},
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderEndWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  text: {textAlign: 'center'},
  bold: {fontWeight: '600'},
})
