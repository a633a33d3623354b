import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import type {BenefitComparisonRow} from './buildBenefitComparison'

/** Table that compares the benefits of the current plan with those of the selected one. */
export function BenefitTable({rows}: {rows: readonly BenefitComparisonRow[]}) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  const cell = (content: ReactNode, backgroundColor: string) => (
    <View style={[styles.cell, {backgroundColor}]}>{content}</View>
  )
  const words = (text: string) => (
    <AppText size={11} color={colors.c40} style={styles.text}>
      {text}
    </AppText>
  )
  const name = (text: string | undefined) =>
    text === undefined ? <KitIcon name="common_icon_popup_close" size={24} color={colors.c42} /> : words(text)
  return (
    <ScrollView style={{maxHeight: height * 0.65}} showsVerticalScrollIndicator={false}>
      <View style={[styles.table, {borderColor: colors.c64}]}>
        <View style={styles.row}>
          {cell(words(t('vasGoods:service_modify_plan_comparison_pop_up_current')), colors.c54)}
          {cell(words(t('vasGoods:service_modify_plan_comparison_pop_up_modified')), colors.c203_20)}
        </View>
        {rows.map(({type, current, picked}) => (
          <View key={type} style={styles.row}>
            {cell(name(current), colors.c43)}
            {cell(name(picked), colors.c203_05)}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  table: {borderWidth: 0.5, borderRadius: 10, overflow: 'hidden'},
  row: {flexDirection: 'row'},
  cell: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 15, paddingHorizontal: 12},
  text: {textAlign: 'center'},
})
