import {TouchableView} from '@app/kits/showcase/TouchableView'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useNativeDriver} from '@app/ui/nativeDriver'
import {type ReactNode, useEffect, useState} from 'react'
import {Animated, StyleSheet} from 'react-native'

export interface FloatingButtonProps {
  /** Distance from the bottom of the screen. If negative, the button is below the screen until it is lifted. */
  bottom: number
  /** How far the button has moved up from there. */
  lift: number
  elementId: string
  testID: string
  label: string
  isOn?: boolean
  /** Whether the button is below the screen, where keyboards and screen readers must not find it. */
  isOffScreen?: boolean
  onPress(): void
  children: ReactNode
}

/** Round button over the content, which slides up and down when `lift` changes. */
export function FloatingButton({
  bottom,
  lift,
  elementId,
  testID,
  label,
  isOn,
  isOffScreen,
  onPress,
  children,
}: FloatingButtonProps) {
  const {colors} = usePluginTheme()
  const [offset] = useState(() => new Animated.Value(-lift))
  useEffect(() => {
    const motion = Animated.timing(offset, {toValue: -lift, duration: 300, useNativeDriver})
    motion.start()
    return () => motion.stop()
  }, [offset, lift])
  const size = scaleElementSize(45)
  return (
    <Animated.View
      aria-hidden={isOffScreen}
      style={[styles.place, {end: scaleElementSize(15), bottom, transform: [{translateY: offset}]}]}
    >
      <TouchableView
        activeOpacity={1}
        elementId={elementId}
        testID={testID}
        aria-label={label}
        aria-selected={isOn}
        focusable={!isOffScreen}
        onPress={onPress}
        style={[
          styles.button,
          {width: size, minHeight: size, borderRadius: size / 2, backgroundColor: colors.c43, borderColor: colors.c52},
        ]}
      >
        {children}
      </TouchableView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {position: 'absolute', zIndex: 999},
  button: {alignItems: 'center', justifyContent: 'center', paddingVertical: 5, borderWidth: 0.5},
})
