import {Image} from '@app/kits/scene/appKit'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getVelariImageUri} from '../../core/images'

interface HeaderButtonProps {
  icon: 'common_popover_cancel' | 'common_nav_save_h'
  label: string
  elementId: string
  onPress(): void
}

export function HeaderButton({icon, label, elementId, onPress}: HeaderButtonProps) {
  const {colors} = usePluginTheme()
  return (
    <Image
      source={getVelariImageUri(icon)}
      size={32}
      hitSlop={8}
      aria-label={label}
      elementId={elementId}
      onPress={onPress}
      style={{tintColor: colors.c40}}
    />
  )
}
