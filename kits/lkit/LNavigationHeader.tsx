import {getAriaLabel} from '@app/ui/ariaLabels'
import {NavBar} from '@app/ui/NavBar'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {LKitIcon} from './LKitIcon'
import {useLTheme} from './LProvider'
import {LTouchableView} from './LTouchableView'

export interface LRightIcon {
  icon: ReactNode
  onPress?: (() => void) | undefined
  /** Analytics element ID. */
  element_id?: string | undefined
}

export interface LNavigationHeaderProps {
  title?: string | undefined
  titleStyles?: StyleProp<TextStyle>
  titleAlign?: 'center' | 'left' | undefined
  onBackPress?: (() => void) | undefined
  /** Analytics element ID of the back button. */
  backId?: string | undefined
  /** Icon buttons opposite the back button. Only the first three are shown. */
  rightIcons?: readonly LRightIcon[] | undefined
  /** Element rendered instead of `rightIcons`. */
  rightItemComponent?: ReactNode
  bodyStyles?: StyleProp<ViewStyle>
  /** Whether to mirror the header, except for the title and `rightItemComponent`. */
  isRTL?: boolean | undefined
}

/**
 * Header of a screen. Taps on its buttons aren't throttled.
 *
 * With `isRTL`, `NavBar` flips the whole bar like a mirror, including the images in it:
 * - The back button is on the right, and its arrow points there.
 * - The title and `rightItemComponent` may contain text, so they are flipped back.
 * - `rightIcons` are on the left. Their images stay flipped, but their order from left to right is kept.
 */
export function LNavigationHeader({
  title,
  titleStyles,
  titleAlign = 'center',
  onBackPress,
  backId = 'Rn_header-back_51571222',
  rightIcons = [],
  rightItemComponent,
  bodyStyles,
  isRTL = false,
}: LNavigationHeaderProps) {
  const {c40, c43} = useLTheme()
  const isLeftAligned = titleAlign === 'left'
  // A left-aligned title starts next to the back button, which `isRTL` moves to the right.
  const textAlign = isLeftAligned && isRTL ? 'right' : titleAlign
  return (
    <NavBar
      background={c43}
      rtl={false}
      isMirrored={isRTL}
      title={title ?? ''}
      titleColor={c40}
      isCentered={titleAlign === 'center'}
      titleStyle={[styles.title, titleStyles, {textAlign}]}
      sideMinWidth={{left: isLeftAligned ? 53 : 65, right: 65}}
      leftStyle={styles.left}
      rightStyle={[styles.right, isRTL && styles.reversed]}
      style={[styles.bar, bodyStyles]}
      left={
        <LTouchableView
          aria-label={getAriaLabel('back')}
          throttle={false}
          elementId={backId}
          hitSlop={8}
          onPress={() => onBackPress?.()}
          style={styles.back}
        >
          <LKitIcon name="common_nav_back" size={32} color={c40} />
        </LTouchableView>
      }
      right={
        rightItemComponent ? (
          <View style={isRTL && styles.flippedBack}>{rightItemComponent}</View>
        ) : (
          <RightIcons icons={rightIcons.slice(0, 3)} />
        )
      }
    />
  )
}

const RightIcons = ({icons}: {icons: readonly LRightIcon[]}) =>
  icons.map(({icon, onPress, element_id}, index) => (
    <LTouchableView
      // biome-ignore lint/suspicious/noArrayIndexKey: icons are identified by their position
      key={index}
      throttle={false}
      elementId={element_id}
      hitSlop={{top: 8, bottom: 8, left: 4, right: 4}}
      onPress={() => onPress?.()}
    >
      {icon}
    </LTouchableView>
  ))

const styles = StyleSheet.create({
  bar: {zIndex: 9999},
  title: {marginHorizontal: 5, fontWeight: 'normal'},
  left: {paddingLeft: 12},
  right: {paddingRight: 12, gap: 8},
  // Restores the order of `rightIcons`, which the mirrored bar has reversed.
  reversed: {flexDirection: 'row-reverse', justifyContent: 'flex-start'},
  flippedBack: {transform: [{scaleX: -1}]},
  back: {width: 32},
})
