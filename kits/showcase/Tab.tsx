/*
 * Renders a pill-shaped tab: a `TouchableView` around one line of text. It keeps no selection
 * state; the caller passes `selected`, which drives the colors and `aria-selected`, and handles
 * presses through the forwarded props.
 */
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {TouchableProps} from '@app/ui/Touchable'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {Text} from './Text'
import {TouchableView} from './TouchableView'

export interface TabProps extends TouchableProps {
  label: string
  selected?: boolean | undefined
  /** Position of the tab in its row, appended to its analytics element ID. */
  index?: number | undefined
  textStyle?: StyleProp<TextStyle>
}

/**
 * `rest` is spread after the defaults, so a caller can replace `hitSlop`, `elementId` and
 * `aria-selected`.
 */
export function Tab({label, selected = false, index, style, textStyle, ...rest}: TabProps) {
  const {colors} = usePluginTheme()
  // Only an undefined `index` omits the suffix, so the first tab can use 0 and get `_0`. An
  // unselected tab keeps its border, in the background color, so selecting it doesn't change its
  // size.
  return (
    <TouchableView
      hitSlop={{top: 2, bottom: 2}}
      elementId={index === undefined ? 'm_orvelHome_tab_QiW0f' : `m_orvelHome_tab_QiW0f_${index}`}
      aria-selected={selected}
      {...rest}
      style={[
        styles.tab,
        {
          maxWidth: scaleElementSize(300),
          height: scaleElementSize(40),
          borderRadius: scaleElementSize(50),
          paddingHorizontal: scaleElementSize(24),
          paddingVertical: scaleElementSize(4),
          backgroundColor: selected ? colors.c43 : colors.c113,
          borderColor: selected ? colors.c40 : colors.c113,
        },
        style,
      ]}
    >
      <Text
        size={scaleElementSize(14)}
        color={colors.c40}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.label, {lineHeight: scaleElementSize(20)}, textStyle]}
      >
        {label}
      </Text>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  tab: {alignItems: 'center', justifyContent: 'center', borderWidth: 1},
  label: {maxWidth: '100%', textAlign: 'center', fontWeight: 'bold'},
})
