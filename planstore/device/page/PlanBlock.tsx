import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {WithTheme} from '../../core/grades/WithTheme'
import type {DeviceRef} from '../../core/types'
import {DeviceStrategyCard} from '../cards/DeviceStrategyCard'
import {FreeOfferCard} from '../cards/FreeOfferCard'
import type {ServiceData, ServicePage} from '../rules/buildServicePage'

interface PlanBlockProps {
  device: DeviceRef
  serviceData: ServiceData
  page: ServicePage
  /** Opens the camera's free plans. `level`: grade to preselect. */
  activateFree(level?: string): void
  onClick(elementId: string): void
  /** Shown below the plans. */
  children?: ReactNode
}

/** Block with the camera's plans: one per service, or a free plan that can be activated. */
export function PlanBlock({device, serviceData, page, activateFree, onClick, children}: PlanBlockProps) {
  const alertLevels = useStore(state => state.dataCache.supportDescriptiveAlertLevels)
  const hasPlanCard = Boolean(page.firstStrategy.serviceTime)
  // An active plan without a duration has no card, but the block still shows `children`.
  if (!page.packageUsing && !hasPlanCard) return null

  const devPaasFlag = serviceData.status?.deviceInfo.devPaasFlag ?? false
  const levelWithAlerts = serviceData.free?.levels.find(level => alertLevels.includes(level))
  function activateAdvertisedPlan() {
    onClick('vDeviceServiceManagement_FreeTrial')
    activateFree(levelWithAlerts)
  }
  // Background of the content below the plans, in the color of their grade.
  const backgroundColor = WithTheme(page.pageGrade).strategyLabelColors[0]
  return (
    <View style={[styles.block, !page.packageUsing && styles.apart, {backgroundColor}]}>
      {hasPlanCard && page.showFreeStrategy && (
        <FreeOfferCard hasDescriptiveAlerts={levelWithAlerts !== undefined} onPress={activateAdvertisedPlan} />
      )}
      {hasPlanCard && !page.showFreeStrategy && (
        <DeviceStrategyCard
          device={device}
          isShare={page.isShare}
          devPaasFlag={devPaasFlag}
          plans={page.cardPlans}
          onClick={onClick}
        />
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {marginHorizontal: 15, borderRadius: 10, overflow: 'hidden'},
  // Separates the card from the header, which may have the same background.
  apart: {marginTop: 10},
})
