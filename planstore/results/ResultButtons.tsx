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

const types = {filled: 'primary', outlined: 'ghost', plain: 'text'} as const

/** Buttons for the next steps after buying a plan. */
export function ResultButtons({result, bought}: {result: ResultParams; bought: StrategyDetail}) {
  const go = useNavigate()
  const leave = useLeave()
  const check = useLoad({
    async load() {
      if (result.device.deviceId) return false
      return (await PurchasePopCheck({getThird: true, getContact: true})).reason === 'noValidDevice'
    },
  })
  if (check.status === 'loading') return null

  const press = ({to, toast: text}: ResultButton) => {
    if (text) toast.info(t(text))
    if (to === 'leave') leave()
    else go({...to, how: 'pastOffers'})
  }
  return chooseResultButtons({...bought, result, hasNoCamera: check.data ?? false}).map(button => (
    <ThemedButton
      key={button.text}
      type={types[button.variant]}
      elementId={button.elementId}
      onPress={() => press(button)}
    >
      {t(button.text)}
    </ThemedButton>
  ))
}
