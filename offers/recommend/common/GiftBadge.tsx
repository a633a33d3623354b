import {TouchableView} from '@app/services/ui/TouchableView'
import {Animation} from '@app/ui/Animation'
import {scaleSize} from '@app/ui/metrics'
import giftAnimation from './giftAnimation.json'

interface GiftBadgeProps {
  elementId: string
  onPress(): void
}

/** A gift that shakes: something can be had for free. */
export function GiftBadge({elementId, onPress}: GiftBadgeProps) {
  const size = scaleSize(28)
  return (
    <TouchableView role="button" elementId={elementId} onPress={onPress}>
      <Animation source={giftAnimation} style={{width: size, height: size}} />
    </TouchableView>
  )
}
