import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PlanTab} from './useMyPlans'

interface PlanTabsProps {
  selected: PlanTab
  onSelect(tab: PlanTab): void
}

const titles = {using: 'tabs.InService', waiting: 'tabs.Deactivate'}
const tabs = ['using', 'waiting'] as const

export function PlanTabs({selected, onSelect}: PlanTabsProps) {
  const {c10, c40, c41, c43} = usePluginTheme().colors
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const blockedUntil = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])

  /** Switches tabs at most once per 500 ms. Of the taps in between, only the last one counts. */
  function select(tab: PlanTab) {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      blockedUntil.current = performance.now() + 500
      onSelect(tab)
    }, blockedUntil.current - performance.now())
  }
  return (
    <View role="tablist" style={[styles.tabs, {backgroundColor: c43}]}>
      {tabs.map(tab => {
        const isSelected = tab === selected
        return (
          <TouchableView
            key={tab}
            role="tab"
            aria-selected={isSelected}
            throttle={false}
            style={styles.tab}
            onPress={() => select(tab)}
          >
            <AppText size={isSelected ? 16 : 14} color={isSelected ? c40 : c41} style={isSelected && styles.bold}>
              {t(titles[tab])}
            </AppText>
            <View style={[styles.bar, isSelected && {backgroundColor: c10}]} />
          </TouchableView>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row'},
  tab: {flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 6},
  bold: {fontWeight: 'bold'},
  bar: {width: 24, height: 3, borderRadius: 2},
})
