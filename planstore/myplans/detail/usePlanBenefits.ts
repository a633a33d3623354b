import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {withLoading} from '../../core/loading'
import type {Benefit} from '../../core/records/parseBenefits'
import {requestStrategyRights} from '../../core/services/plans'
import {showFailure} from '../../core/showFailure'
import type {Id} from '../../core/types'

/** Fetches a plan's benefits on request. They are undefined while the benefit sheet is closed. */
export function usePlanBenefits(strategyId: Id) {
  const navigation = useNavigation()
  const [benefits, setBenefits] = useState<Benefit[]>()

  async function fetchAndShow() {
    try {
      const {rightsList} = await withLoading(requestStrategyRights({id: strategyId}))
      if (navigation.isFocused()) setBenefits(rightsList)
    } catch (failure) {
      reportError(failure)
      if (navigation.isFocused()) showFailure(failure, t('services:loaded_failure_and_retry'))
    }
  }
  return {benefits, showBenefits: () => void fetchAndShow(), hideBenefits: () => setBenefits(undefined)}
}
