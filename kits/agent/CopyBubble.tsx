import {isRightToLeft} from '@app/runtime/i18n/isRightToLeft'
import {ifAndroid} from '@app/runtime/phone/isAndroid'
import {onHardwareBack} from '@app/runtime/phone/onHardwareBack'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {getScreenHeight, getScreenWidth} from '@app/runtime/phone/windowSize'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {DirectedView} from '@app/ui/DirectedView'
import {LayerPortal} from '@app/ui/LayerPortal'
import {Touchable} from '@app/ui/Touchable'
import {useEffect, useEffectEvent} from 'react'
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {AgentIcon} from './AgentIcon'
import {type ElementFrame, getTooltipPosition} from './getTooltipPosition'
import {Text} from './Text'

interface CopyBubbleProps {
  label: string
  /** Frame of the element that the bubble points at. */
  element: ElementFrame
  width: number
  height: number
  /** Subtracted from the bubble's vertical position. */
  statusBarHeight: number
  colors: ColorTokens
  onCopy(): void
  /** Called for a tap outside the bubble and for the phone's back button. */
  onClose(): void
  style?: StyleProp<ViewStyle>
}

/** Bubble with a copy button, which points at an element. */
export function CopyBubble({
  label,
  element,
  width,
  height,
  statusBarHeight,
  colors,
  onCopy,
  onClose,
  style,
}: CopyBubbleProps) {
  const close = useEffectEvent(onClose)
  useEffect(() => {
    // Close the bubble on the back key, which would otherwise leave the screen.
    const listener = onHardwareBack(() => {
      close()
      return true
    })
    return () => listener.remove()
  }, [])

  const rtl = isRightToLeft()
  const position = getTooltipPosition(
    element,
    {width, height, gap: scaleElementSize(8)},
    {
      width: getScreenWidth(),
      height: getScreenHeight(),
      rtl,
      statusBarHeight,
      minTopForBubbleAbove: ifAndroid(133, 130 + scaleElementSize(50)),
    },
  )
  const pointerSize = scaleElementSize(6)
  const edgeAtElement = position.above ? position.top + height : position.top
  const surface = [
    {backgroundColor: colors.c43},
    ifAndroid<ViewStyle>({borderWidth: 0.5, borderColor: colors.c32_10}, styles.shadow),
  ]
  return (
    <LayerPortal>
      <DirectedView rtl={rtl} style={StyleSheet.absoluteFill}>
        <Pressable
          id="ZUZedoz_closeTooltipMask_ghjt8888"
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
        />
        <View
          style={[
            styles.pointer,
            surface,
            {
              width: pointerSize,
              height: pointerSize,
              start: position.pointer - pointerSize / 2,
              top: edgeAtElement - pointerSize / 2,
            },
          ]}
        />
        <Touchable
          activeOpacity={1}
          onPress={onCopy}
          elementId="ZUZedoz_copyContent_asghp666"
          style={[styles.bubble, surface, {start: position.start, width, height}, style, {top: position.top}]}
        >
          <AgentIcon name="icon_copy" color={colors.c40} size={scaleElementSize(16)} style={styles.icon} />
          <Text size={scaleElementSize(12)} color={colors.c40} numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        </Touchable>
      </DirectedView>
    </LayerPortal>
  )
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    zIndex: 10,
  },
  pointer: {position: 'absolute', transform: [{rotate: '45deg'}], zIndex: 100},
  shadow: {shadowColor: '#4f78ff', shadowOpacity: 0.1, shadowOffset: {width: 0, height: 0}, shadowRadius: 10},
  icon: {marginHorizontal: 3},
  label: {marginHorizontal: 3},
})
