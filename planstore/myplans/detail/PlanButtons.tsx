import {t} from '@app/runtime/i18n/t'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {BottomBar} from '../../common/look/BottomBar'
import {ThemedButton} from '../../common/look/ThemedButton'
import type {PlanActions} from './getPlanActions'
import type {PlanHandlers} from './usePlanHandlers'

interface PlanButtonsProps {
  actions: PlanActions
  handlers: PlanHandlers
  /** Called to change the subscription in the App Store. */
  onManageInAppStore(): void
  /** Whether the plan is being fetched. */
  isLoading: boolean
  onRetry(): void
  onLayout(event: LayoutChangeEvent): void
}

/** Footer with the actions available for a plan. */
export function PlanButtons(props: PlanButtonsProps) {
  const {actions, handlers, onManageInAppStore, isLoading, onRetry, onLayout} = props
  const {payment, modify, buy, cancel, isCancelPrimary, retry} = actions
  const hasButtons = [payment, modify, buy, cancel, retry].some(Boolean)
  // `retry` is true while the payment method is unknown. Hide the buttons until it has loaded, because late ones would
  // shift the others under the user's finger.
  const isPaymentMethodLoading = retry && isLoading
  if (!hasButtons || isPaymentMethodLoading) return null
  const cancelLook = {type: isCancelPrimary ? 'primary' : 'text', style: styles.button} as const
  const cancelLabel = t('cloudStorageDetail.button.cancel')
  return (
    <BottomBar style={styles.bar} onLayout={onLayout}>
      {payment === 'here' && (
        <ThemedButton
          elementId="StrategyDetail_renewInfo_7f3c9d"
          style={styles.button}
          onPress={handlers.openRenewInfo}
        >
          {t('page.title.renewInfo')}
        </ThemedButton>
      )}
      {payment === 'appStore' && (
        <ThemedButton elementId="ManageInApple_Button_0aaokc" style={styles.button} onPress={onManageInAppStore}>
          {t('service_device_list_manage_plan')}
        </ThemedButton>
      )}
      {modify && (
        <ThemedButton elementId="StrategyDetail_upgrade_17d0a4" style={styles.button} onPress={handlers.modify}>
          {t('service_plan_details_modify_subscription')}
        </ThemedButton>
      )}
      {buy && (
        <ThemedButton elementId="StrategyDetail_buy_b681a0" style={styles.button} onPress={handlers.buy}>
          {t('button.buy')}
        </ThemedButton>
      )}
      {retry && (
        <ThemedButton type="ghost" elementId="StrategyDetail_retry_0bf514" style={styles.button} onPress={onRetry}>
          {t('services:common_retry')}
        </ThemedButton>
      )}
      {cancel === 'here' && (
        <ThemedButton {...cancelLook} elementId="StrategyDetail_cancelRenew_9a68e8" onPress={handlers.askToCancel}>
          {cancelLabel}
        </ThemedButton>
      )}
      {cancel === 'appStore' && (
        <ThemedButton {...cancelLook} elementId="ManageInApple_Button_0aaokc" onPress={onManageInAppStore}>
          {cancelLabel}
        </ThemedButton>
      )}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', gap: 5, paddingTop: 20},
  // Let the button grow if a long label wraps onto a second line.
  button: {height: 'auto', minHeight: 45, paddingVertical: 4},
})
