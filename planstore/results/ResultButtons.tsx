import {t} from '@app/runtime/i18n/t'
import {useLeave} from '@app/runtime/plugin/useLeave'
import {useLoad} from '@app/runtime/screen/useLoad'
import {toast} from '@app/ui/toast'
import {ThemedButton} from '../common/look/ThemedButton'
import {useNavigate} from '../core/navigation'
import type {StrategyDetail} from '../core/records/types'
import {PurchasePopCheck} from '../core/services/plans'
import {chooseResultButtons, type ResultButton} from './chooseResultButtons'
import type {ResultParams} from './parseResultParams'

/** Buttons for the next steps after buying a plan. */
export function ResultButtons({result, boughtPlan}: {result: ResultParams; boughtPlan: StrategyDetail}) {
  const go = useNavigate()
  const leave = useLeave()
  const {data: hasNoCamera = false, status} = useLoad({
    async load() {
      if (result.device.deviceId) return false
      const {reason} = await PurchasePopCheck({getThird: true, getContact: true})
      return reason === 'noValidDevice'
    },
  })
  if (status === 'loading') return null

  function press({to, toast: toastKey}: ResultButton) {
    if (toastKey) toast.info(t(toastKey))
    if (to === 'leave') leave()
    else go({...to, how: 'pastOffers'})
  }
  return chooseResultButtons({...boughtPlan, result, hasNoCamera}).map(button => (
    <ThemedButton key={button.text} type={button.type} elementId={button.elementId} onPress={() => press(button)}>
      {t(button.text)}
    </ThemedButton>
  ))
}
