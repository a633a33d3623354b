import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {WithTheme} from '../../core/grades/WithTheme'
import type {DeviceRef} from '../../core/types'
import {DeviceStrategyCard} from '../cards/DeviceStrategyCard'
import type {ServiceData, ServicePage} from '../rules/buildServicePage'

interface PlanBlockProps {
  device: DeviceRef
  answers: ServiceData
  page: ServicePage
  /** Opens the camera's free plans. `level`: grade to preselect. */
  activateFree(level?: string): void
  onClick(elementId: string): void
  /** Shown below the plans. */
  children?: ReactNode
}

/** Block with the camera's plans: one per service, or a free plan that can be activated. */
export function PlanBlock({device, answers, page, activateFree, onClick, children}: PlanBlockProps) {
  const alertLevels = useStore(state => state.dataCache.supportDescriptiveAlertLevels)
  const {cards, firstStrategy, isShare, showFreeStrategy, displayStrategyStatus} = page
  const devPaasFlag = answers.status?.deviceInfo.devPaasFlag ?? false
  const common = {device, isShare, devPaasFlag, onClick}
  const levelWithAlerts = answers.free?.levels.find(level => alertLevels.includes(level))
  const freeOffer = showFreeStrategy && {
    hasDescriptiveAlerts: Boolean(levelWithAlerts),
    onPress: () => {
      onClick('vDeviceServiceManagement_FreeTrial')
      activateFree(levelWithAlerts)
    },
  }
  if (!page.packageUsing && !firstStrategy.serviceTime) return null
  // Background of the content below the plans, in the color of their grade.
  const backgroundColor = WithTheme(page.pageGrade).strategyLabelColors[0]
  return (
    <View style={[styles.block, !page.packageUsing && styles.apart, {backgroundColor}]}>
      {cards ? (
        <>
          <DeviceStrategyCard
            {...common}
            plan={cards.vip}
            strategyStatus={cards.vipStatus}
            head="caption"
            style={styles.first}
          />
          <DeviceStrategyCard
            {...common}
            plan={cards.ai}
            strategyStatus={cards.aiStatus}
            head="none"
            style={styles.second}
          />
        </>
      ) : (
        Boolean(firstStrategy.serviceTime) && (
          <DeviceStrategyCard
            {...common}
            plan={firstStrategy}
            strategyStatus={displayStrategyStatus}
            {...(freeOffer && {freeOffer})}
          />
        )
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {marginHorizontal: 15, borderRadius: 10, overflow: 'hidden'},
  // Separates the card from the header, which may have the same background.
  apart: {marginTop: 10},
  first: {borderBottomStartRadius: 0, borderBottomEndRadius: 0},
  second: {paddingTop: 0, borderTopStartRadius: 0, borderTopEndRadius: 0},
})
