import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PlanTab} from './fetchMyPlansPage'

interface PlanTabsProps {
  selected: PlanTab
  onSelect(tab: PlanTab): void
}

const titles = {using: 'tabs.InService', waiting: 'tabs.Deactivate'}
const tabs = ['using', 'waiting'] as const
/** Minimum time between two changes of the tab. */
const MIN_INTERVAL_MS = 500

/** Tabs for the user's active and unused plans. */
export function PlanTabs({selected, onSelect}: PlanTabsProps) {
  const {c10, c40, c41, c43} = usePluginTheme().colors
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const nextChangeAt = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])

  /** Switches tabs, but not before `nextChangeAt`. If the user taps several tabs until then, the last one counts. */
  function select(tab: PlanTab) {
    const waitingTime = Math.max(0, nextChangeAt.current - performance.now())
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      nextChangeAt.current = performance.now() + MIN_INTERVAL_MS
      onSelect(tab)
    }, waitingTime)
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
