import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import type {BenefitComparisonRow} from './buildBenefitComparison'

/** Table that compares the benefits of the current plan with those of the selected one. */
export function BenefitTable({rows}: {rows: readonly BenefitComparisonRow[]}) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  return (
    <ScrollView style={{maxHeight: height * 0.65}} showsVerticalScrollIndicator={false}>
      <View style={[styles.table, {borderColor: colors.c64}]}>
        <View style={styles.row}>
          <BenefitCell
            text={t('vasGoods:service_modify_plan_comparison_pop_up_current')}
            backgroundColor={colors.c54}
          />
          <BenefitCell
            text={t('vasGoods:service_modify_plan_comparison_pop_up_modified')}
            backgroundColor={colors.c203_20}
          />
        </View>
        {rows.map(({type, current, picked}) => (
          <View key={type} style={styles.row}>
            <BenefitCell text={current} backgroundColor={colors.c43} />
            <BenefitCell text={picked} backgroundColor={colors.c203_05} />
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

interface BenefitCellProps {
  /** Undefined if the plan lacks the benefit. */
  text: string | undefined
  backgroundColor: string
}

function BenefitCell({text, backgroundColor}: BenefitCellProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.cell, {backgroundColor}]}>
      {text === undefined ? (
        <KitIcon name="common_icon_popup_close" size={24} color={colors.c42} />
      ) : (
        <AppText size={11} color={colors.c40} style={styles.text}>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  table: {borderWidth: 0.5, borderRadius: 10, overflow: 'hidden'},
  row: {flexDirection: 'row'},
  cell: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 15, paddingHorizontal: 12},
  text: {textAlign: 'center'},
})
