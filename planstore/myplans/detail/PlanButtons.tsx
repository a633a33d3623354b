import {t} from '@app/runtime/i18n/t'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {BottomBar} from '../../common/look/BottomBar'
import {ThemedButton} from '../../common/look/ThemedButton'
import type {PlanActions} from './getPlanActions'
import {ManageInAppleModal} from './ManageInAppleModal'

interface PlanButtonsProps {
  actions: PlanActions
  /** Whether the plan is being fetched. */
  isLoading: boolean
  /** Order number of the subscription. */
  orderNo: string
  onPayment(): void
  onModify(): void
  onBuy(): void
  onCancel(): void
  onRetry(): void
  /** Called after a change in the App Store with the subscription's current order number. */
  onChanged(orderNo: string): unknown
  onLayout(event: LayoutChangeEvent): void
}

/** Footer with the actions available for a plan. */
export function PlanButtons({
  actions,
  isLoading,
  orderNo,
  onPayment,
  onModify,
  onBuy,
  onCancel,
  onRetry,
  onChanged,
  onLayout,
}: PlanButtonsProps) {
  const {payment, modify, buy, cancel, isCancelPrimary, retry} = actions
  // Hide the buttons until the payment method has loaded, because late ones would shift the others under the user's
  // finger.
  if (retry && isLoading) return null
  if (!payment && !modify && !buy && !cancel && !retry) return null
  const look = {type: isCancelPrimary ? 'primary' : 'text', style: styles.button} as const
  const label = t('cloudStorageDetail.button.cancel')
  return (
    <BottomBar style={styles.bar} onLayout={onLayout}>
      {payment === 'here' && (
        <ThemedButton elementId="StrategyDetail_renewInfo_7f3c9d" style={styles.button} onPress={onPayment}>
          {t('page.title.renewInfo')}
        </ThemedButton>
      )}
      {payment === 'appStore' && (
        <ManageInAppleModal style={styles.button} orderNo={orderNo} callback={onChanged}>
          {t('service_device_list_manage_plan')}
        </ManageInAppleModal>
      )}
      {modify && (
        <ThemedButton elementId="StrategyDetail_upgrade_17d0a4" style={styles.button} onPress={onModify}>
          {t('service_plan_details_modify_subscription')}
        </ThemedButton>
      )}
      {buy && (
        <ThemedButton elementId="StrategyDetail_buy_b681a0" style={styles.button} onPress={onBuy}>
          {t('button.buy')}
        </ThemedButton>
      )}
      {retry && (
        <ThemedButton type="ghost" elementId="StrategyDetail_retry_0bf514" style={styles.button} onPress={onRetry}>
          {t('services:common_retry')}
        </ThemedButton>
      )}
      {cancel === 'here' && (
        <ThemedButton {...look} elementId="StrategyDetail_cancelRenew_9a68e8" onPress={onCancel}>
          {label}
        </ThemedButton>
      )}
      {cancel === 'appStore' && (
        <ManageInAppleModal {...look} orderNo={orderNo} callback={onChanged}>
          {label}
        </ManageInAppleModal>
      )}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', gap: 5, paddingTop: 20},
  // Let the button grow if a long label wraps onto a second line.
  button: {height: 'auto', minHeight: 45, paddingVertical: 4},
})
