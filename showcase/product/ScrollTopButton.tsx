import {isAndroid} from '@app/runtime/phone/isAndroid'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getAriaLabel} from '@app/ui/ariaLabels'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {ArrowUpIcon} from '../common/icons'
import {FloatingButton} from './FloatingButton'

/** Floating button that scrolls to the top. It slides in once the user has scrolled far down. */
export function ScrollTopButton({isShown, onPress}: {isShown: boolean; onPress(): void}) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  /** Distance between the bottom edge of the screen and the hidden button below it. */
  const hiddenDepth = scaleElementSize(50) + bottom
  /** Distance between the visible button and the bottom edge. */
  const visibleBottom = scaleElementSize(40) + (isAndroid() ? 0 : 20)
  return (
    <FloatingButton
      bottom={-hiddenDepth}
      lift={isShown ? hiddenDepth + visibleBottom : 0}
      elementId="m_orvelItem_scrolltop_MOLMm"
      testID="scroll_top_button"
      label={getAriaLabel('to the top')}
      isOffScreen={!isShown}
      onPress={onPress}
    >
      <ArrowUpIcon size={scaleElementSize(30)} color={colors.c40} />
    </FloatingButton>
  )
}
