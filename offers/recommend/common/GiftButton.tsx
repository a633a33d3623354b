import {t} from '@app/runtime/i18n/t'
import {TouchableView} from '@app/services/ui/TouchableView'
import {Animation} from '@app/ui/Animation'
import {scaleSize} from '@app/ui/metrics'
import giftAnimation from './giftAnimation.json'

interface GiftButtonProps {
  elementId: string
  onPress(): void
}

const MIN_TOUCH_SIZE = 44

/** Button with a shaking gift, for services with a free trial. */
export function GiftButton({elementId, onPress}: GiftButtonProps) {
  const size = scaleSize(28)
  return (
    <TouchableView
      aria-label={t('play_zoravezav_guidance_popup_free_trial_button')}
      elementId={elementId}
      hitSlop={Math.max(0, (MIN_TOUCH_SIZE - size) / 2)}
      onPress={onPress}
    >
      <Animation source={giftAnimation} style={{width: size, height: size}} />
    </TouchableView>
  )
}
