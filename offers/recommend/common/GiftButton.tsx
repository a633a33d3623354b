import {t} from '@app/runtime/i18n/t'
import {TouchableView} from '@app/services/ui/TouchableView'
import {Animation} from '@app/ui/Animation'
import {scaleSize} from '@app/ui/metrics'
import giftAnimation from './giftAnimation.json'

export interface GiftButtonProps {
  /** Link for claiming a free plan. Undefined if none is available. */
  freeLink: string | undefined
  elementId: string
  open(link: string): void
}

const MIN_TOUCH_SIZE = 44

/** Button with a shaking gift that opens a service's free plan. Renders nothing if there is none. */
export function GiftButton({freeLink, elementId, open}: GiftButtonProps) {
  if (freeLink === undefined) return null
  const size = scaleSize(28)
  return (
    <TouchableView
      aria-label={t('play_zoravezav_guidance_popup_free_trial_button')}
      elementId={elementId}
      hitSlop={Math.max(0, (MIN_TOUCH_SIZE - size) / 2)}
      onPress={() => open(freeLink)}
    >
      <Animation source={giftAnimation} style={{width: size, height: size}} />
    </TouchableView>
  )
}
