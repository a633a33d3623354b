import {t} from '@app/runtime/i18n/t'
import {ThemedButton} from '../common/look/ThemedButton'
import type {StrategyDetail} from '../core/records/types'
import {getResultElementId} from './getResultElementId'
import type {ResultParams} from './parseResultParams'
import {ResultButtons} from './ResultButtons'

interface ResultFooterProps {
  result: ResultParams
  /** Whether the request for the plan has ended. */
  isLoaded: boolean
  /** Undefined if the plan couldn't be fetched. */
  boughtPlan: StrategyDetail | undefined
  onCancelOldSubscription(): void
  onDone(): void
}

/** Buttons at the bottom of the result screen. */
export function ResultFooter({result, isLoaded, boughtPlan, onCancelOldSubscription, onDone}: ResultFooterProps) {
  if (result.type === 'iosModifyDiffLevel')
    return (
      <>
        <ThemedButton
          elementId={getResultElementId('GoodsCardAndOperation_CancelOldSubscription_f80101')}
          onPress={onCancelOldSubscription}
        >
          {t('vasGoods:service_cancle_old_subscription_button')}
        </ThemedButton>
        <ThemedButton type="text" elementId={getResultElementId('GoodsCardAndOperation_Done_9c3fb6')} onPress={onDone}>
          {t('vasGoods:common_complete')}
        </ThemedButton>
      </>
    )

  const isPurchase = result.type === 'pay'
  if (isPurchase && !isLoaded) return null
  if (isPurchase && boughtPlan) return <ResultButtons result={result} boughtPlan={boughtPlan} />
  return (
    <ThemedButton elementId={getResultElementId('GoodsCardAndOperation_CommonDone_33b7a6')} onPress={onDone}>
      {t('vasGoods:common_complete')}
    </ThemedButton>
  )
}
