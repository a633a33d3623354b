import type {ReactNode} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {AppText} from './AppText'
import {Touchable} from './Touchable'

export interface ListOption {
  label: string
  /** Icon before the label. */
  icon?: ReactNode
  elementId?: string | undefined
}

export interface OptionListProps<Option extends ListOption> {
  options: readonly Option[]
  isSelected?: ((option: Option) => boolean) | undefined
  onPick(option: Option): void
  /** Minimum height of a row. */
  rowHeight: number
  colors: {text: string; selected: string; divider: string}
  /** Mark at the end of the selected row. */
  mark?: ReactNode
  /** Opacity of a row while it is pressed. */
  activeOpacity?: number | undefined
  /** Style of the container around the rows. */
  style?: StyleProp<ViewStyle>
  rowStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  selectedLabelStyle?: StyleProp<TextStyle>
  markStyle?: StyleProp<ViewStyle>
}

/** List of options in a sheet, which scrolls if there are too many. */
export function OptionList<Option extends ListOption>({
  options,
  isSelected = () => false,
  onPick,
  rowHeight,
  colors,
  mark,
  activeOpacity,
  style,
  rowStyle,
  labelStyle,
  selectedLabelStyle,
  markStyle,
}: OptionListProps<Option>) {
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={[styles.list, style]}>
      {options.map((option, index) => {
        const selected = isSelected(option)
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same label
            key={index}
            aria-selected={selected}
            elementId={option.elementId}
            activeOpacity={activeOpacity}
            onPress={() => onPick(option)}
            style={[
              styles.row,
              {minHeight: rowHeight},
              index > 0 && {borderTopWidth: 1, borderTopColor: colors.divider},
              rowStyle,
            ]}
          >
            {option.icon}
            <AppText
              size={16}
              color={selected ? colors.selected : colors.text}
              style={[styles.label, labelStyle, selected && selectedLabelStyle]}
            >
              {option.label}
            </AppText>
            {selected && mark !== undefined && <View style={[styles.mark, markStyle]}>{mark}</View>}
          </Touchable>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  scroll: {flexGrow: 0, flexShrink: 1},
  list: {paddingHorizontal: 25},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 15,
    paddingHorizontal: 30,
  },
  label: {flexShrink: 1, lineHeight: 24, textAlign: 'center'},
  mark: {position: 'absolute', end: 0},
})
