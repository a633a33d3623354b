import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Flex} from '@app/ui/Flex'
import {defineGlyph} from '@app/ui/glyph'
import {Touchable} from '@app/ui/Touchable'
import type {StyleProp, ViewStyle} from 'react-native'

export interface RatingProps {
  value?: number
  count?: number
  size?: number
  /** Called with the new number of stars. Without it, the rating is read-only. */
  onChange?: ((value: number) => void) | undefined
  disabled?: boolean | undefined
  style?: StyleProp<ViewStyle>
}

const Star = defineGlyph({
  size: 24,
  parts: [{d: 'M512 140L623 379L885 409L691 587L744 845L512 716L280 845L333 587L139 409L401 379Z', color: '#F18D00'}],
})

export function Rating({value = 0, count = 5, size = 24, onChange, disabled, style}: RatingProps) {
  const {colors} = usePluginTheme()
  return (
    <Flex style={[{gap: 6}, style]}>
      {Array.from({length: count}, (_, index) => index + 1).map(star => (
        <Touchable
          key={star}
          throttle={false}
          aria-label={String(star)}
          disabled={disabled}
          onPress={onChange && (() => onChange(star))}
        >
          <Star size={size} color={star <= value ? colors.c10 : colors.c113} />
        </Touchable>
      ))}
    </Flex>
  )
}
