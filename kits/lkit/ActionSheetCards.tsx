import type {ColorTokens} from '@app/runtime/theme/getColors'
import {SheetButton} from '@app/ui/SheetButton'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {ActionSheetOptionsProps, LActionSheetOption, LActionSheetStyles} from './actionSheetTypes'
import {getSheetButtonLook, type SheetButtonKind} from './getSheetButtonLook'
import {LImage} from './LImage'
import {CheckedIcon, UnselectedIcon} from './LKitIcon'
import {LText} from './LText'
import {LTouchableView} from './LTouchableView'

interface ActionSheetCardsProps<Value> extends ActionSheetOptionsProps<Value> {
  hasTitle: boolean
  hasButton: boolean
  btnType: SheetButtonKind
}

/** Options as cards with icons. */
export function ActionSheetCards<Value>({
  options,
  selectedValue,
  onSelect,
  hasTitle,
  hasButton,
  btnText,
  btnType,
  btnId,
  onBtnPress,
  colors,
  styles: customStyles,
}: ActionSheetCardsProps<Value>) {
  return (
    <>
      {options.length > 0 && (
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={[styles.cards, !hasTitle && styles.top, customStyles.optionImgBox]}
        >
          {options.map((option, index) => (
            <Card
              // biome-ignore lint/suspicious/noArrayIndexKey: options may share a value, so it can't be the key
              key={index}
              option={option}
              isSelected={option.value === selectedValue}
              onPress={() => onSelect(option.value)}
              colors={colors}
              styles={customStyles}
            />
          ))}
        </ScrollView>
      )}
      {hasButton && (
        <View style={[styles.buttonBox, customStyles.btnImgBox]}>
          <SheetButton
            label={btnText}
            look={getSheetButtonLook(btnType, colors, colors.c10)}
            width={300}
            elementId={btnId}
            onPress={onBtnPress}
            style={[styles.button, customStyles.btnImgWrap]}
            textStyle={customStyles.btnImgText}
          />
        </View>
      )}
    </>
  )
}

interface CardProps {
  option: LActionSheetOption
  isSelected: boolean
  onPress(): void
  colors: ColorTokens
  styles: LActionSheetStyles
}

function Card({option: {label, icon, elementId}, isSelected, onPress, colors, styles: customStyles}: CardProps) {
  const {c10, c40, c43, c52, c54a} = colors
  return (
    <LTouchableView
      aria-selected={isSelected}
      elementId={elementId}
      onPress={onPress}
      style={[styles.card, {backgroundColor: isSelected ? c54a : c43}, customStyles.imgItemBox]}
    >
      {icon ? (
        <View style={[styles.icon, customStyles.imgBox]}>
          {typeof icon === 'string' ? <LImage source={{uri: icon}} size={28} style={customStyles.itemImg} /> : icon}
        </View>
      ) : null}
      <LText size={16} color={c40} numberOfLines={2} style={[styles.label, customStyles.imgItemText]}>
        {label}
      </LText>
      <View style={[styles.check, customStyles.checkIcon]}>
        {isSelected ? <CheckedIcon size={20} color={c10} /> : <UnselectedIcon size={20} color={c52} />}
      </View>
    </LTouchableView>
  )
}

const styles = StyleSheet.create({
  scroll: {flexGrow: 0},
  cards: {paddingHorizontal: 20, paddingBottom: 35, gap: 15},
  top: {paddingTop: 25},
  card: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingStart: 10,
    paddingEnd: 20,
    borderRadius: 12.5,
  },
  icon: {marginEnd: 10},
  label: {flex: 1, lineHeight: 24, fontWeight: '500'},
  check: {width: 20, marginStart: 20},
  buttonBox: {alignItems: 'center', marginBottom: 35, paddingHorizontal: 20},
  button: {maxWidth: '100%'},
})
