import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from '../../core/appModel'
import {WithTheme} from '../../core/grades/WithTheme'
import type {DeviceRef} from '../../core/types'
import {DeviceStrategyCard} from '../cards/DeviceStrategyCard'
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
  const {cards, firstStrategy, isShare} = page
  const hasPlanCard = Boolean(firstStrategy.serviceTime)
  // An active plan without a duration has no card, but the block still shows `children`.
  if (!page.packageUsing && !hasPlanCard) return null

  const devPaasFlag = serviceData.status?.deviceInfo.devPaasFlag ?? false
  const cardProps = {device, isShare, devPaasFlag, onClick}
  const levelWithAlerts = serviceData.free?.levels.find(level => alertLevels.includes(level))
  const freeOffer = {
    hasDescriptiveAlerts: levelWithAlerts !== undefined,
    onPress: () => {
      onClick('vDeviceServiceManagement_FreeTrial')
      activateFree(levelWithAlerts)
    },
  }
  // Background of the content below the plans, in the color of their grade.
  const backgroundColor = WithTheme(page.pageGrade).strategyLabelColors[0]
  return (
    <View style={[styles.block, !page.packageUsing && styles.apart, {backgroundColor}]}>
      {cards && (
        <>
          <DeviceStrategyCard
            {...cardProps}
            plan={cards.vip}
            strategyStatus={cards.vipStatus}
            head="caption"
            style={styles.first}
          />
          <DeviceStrategyCard
            {...cardProps}
            plan={cards.ai}
            strategyStatus={cards.aiStatus}
            head="none"
            style={styles.second}
          />
        </>
      )}
      {!cards && hasPlanCard && (
        <DeviceStrategyCard
          {...cardProps}
          plan={firstStrategy}
          strategyStatus={page.displayStrategyStatus}
          freeOffer={page.showFreeStrategy ? freeOffer : undefined}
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
  first: {borderBottomStartRadius: 0, borderBottomEndRadius: 0},
  second: {paddingTop: 0, borderTopStartRadius: 0, borderTopEndRadius: 0},
})
