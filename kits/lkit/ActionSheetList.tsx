import {OptionList} from '@app/ui/OptionList'
import {StyleSheet} from 'react-native'
import type {ActionSheetOptionsProps} from './actionSheetTypes'
import {CheckedIcon} from './LKitIcon'
import {LText} from './LText'
import {LTouchableView} from './LTouchableView'

interface ActionSheetListProps<Value> extends ActionSheetOptionsProps<Value> {
  /** Whether the selected option has a check mark. */
  marksSelected: boolean
}

/** Options as a list without icons, with a full-width button below. */
export function ActionSheetList<Value>({
  options,
  selectedValue,
  onSelect,
  marksSelected,
  btnText,
  btnId,
  onBtnPress,
  colors,
  styles: customStyles,
}: ActionSheetListProps<Value>) {
  return (
    <>
      {options.length > 0 && (
        <OptionList
          // Leave out the icons, which only the card layout shows.
          options={options.map(({label, value, elementId}) => ({label, value, elementId}))}
          isSelected={option => marksSelected && option.value === selectedValue}
          onPick={option => onSelect(option.value)}
          rowHeight={70}
          colors={{text: colors.c40, selected: colors.c10, divider: colors.c64}}
          mark={<CheckedIcon size={20} color={colors.c10} />}
          style={customStyles.optionBox}
          rowStyle={customStyles.itemBox}
          labelStyle={[styles.label, customStyles.itemText]}
          selectedLabelStyle={[styles.selectedLabel, customStyles.itemText]}
          markStyle={customStyles.selectIcon}
        />
      )}
      <LTouchableView
        activeOpacity={1}
        elementId={btnId}
        onPress={onBtnPress}
        style={[styles.button, {borderTopColor: colors.c64}, customStyles.btnBox]}
      >
        <LText size={16} color={colors.c40} style={[styles.buttonLabel, customStyles.btnText]}>
          {btnText}
        </LText>
      </LTouchableView>
    </>
  )
}

const styles = StyleSheet.create({
  label: {fontWeight: '500'},
  selectedLabel: {fontWeight: 'bold'},
  button: {height: 72, borderTopWidth: 4, alignItems: 'center', justifyContent: 'center'},
  buttonLabel: {lineHeight: 24, fontWeight: '500', textAlign: 'center'},
})
