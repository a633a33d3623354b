import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Image} from './Image'
import {inlinePictures} from './inlinePictures'
import {kitPicture} from './kitPicture'

export interface CloseButtonProps {
  size: number
  onPress?: (() => void) | undefined
  elementId?: string | undefined
}

/** The cross of a sheet. It is there before its picture has come, and without it. */
export const CloseButton = ({size, onPress, elementId}: CloseButtonProps) => (
  <Image
    source={kitPicture('common_popover_cancel')}
    fallback={inlinePictures.cross}
    size={size}
    hitSlop={8}
    aria-label="close"
    elementId={elementId}
    onPress={() => onPress?.()}
    style={{tintColor: usePluginTheme().colors.c40}}
  />
)
