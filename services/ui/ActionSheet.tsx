import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {OptionList} from '@app/ui/OptionList'
import {Sheet} from '@app/ui/Sheet'
import {showOverlay} from '@app/ui/showOverlay'
import {type StyleProp, StyleSheet, type TextStyle, View} from 'react-native'
import {FastImage} from './FastImage'
import {TouchableView} from './TouchableView'
import {useSheetVisibility} from './useSheetVisibility'

export interface ActionSheetOption {
  label: string
  elementId?: string
  imgUrl?: string
  [field: string]: unknown
}

export interface ActionSheetProps {
  options?: readonly ActionSheetOption[]
  title?: string
  message?: string
  cancelText?: string
  onChange?: (option: ActionSheetOption) => void
  onClose?: () => void
  onAnimationEnd?: (visible: boolean) => void
  styleLabel?: StyleProp<TextStyle>
  alignType?: 'left' | 'center'
  /** Lets the parent control the visibility. If undefined, the sheet is open until the user closes it. */
  visible?: boolean
}

const ROW_HEIGHT = 60

function ActionSheetView({
  options = [],
  title = '',
  message = '',
  cancelText = t('services:common_cancel'),
  onChange,
  onClose,
  onAnimationEnd,
  styleLabel,
  alignType,
  visible,
}: ActionSheetProps) {
  const {colors} = usePluginTheme()
  const [isOpen, close] = useSheetVisibility(visible, onClose)
  const rows = options.map(option => ({
    label: option.label,
    elementId: option.elementId ?? 'vas_actionsheet_option_3afabc',
    icon: option.imgUrl ? <FastImage source={{uri: option.imgUrl}} style={styles.icon} /> : undefined,
    option,
  }))
  function choose(option: ActionSheetOption) {
    onChange?.(option)
    close()
  }
  return (
    <Sheet visible={isOpen} color={colors.c43} maskClosable onClose={close} onAnimationEnd={onAnimationEnd}>
      {title !== '' && (
        <View style={[styles.heading, {borderBottomColor: colors.c113}]}>
          <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
            {title}
          </AppText>
          {message !== '' && (
            <AppText size={13} color={colors.c41} style={styles.message}>
              {message}
            </AppText>
          )}
        </View>
      )}
      <OptionList
        options={rows}
        onPick={({option}) => choose(option)}
        rowHeight={ROW_HEIGHT}
        colors={{text: colors.c40, selected: colors.c10, divider: colors.c113}}
        activeOpacity={1}
        rowStyle={alignType === 'left' && styles.left}
        labelStyle={[styles.label, styleLabel]}
      />
      <TouchableView
        elementId="vas_actionsheet_cancel_8dafbb"
        onPress={close}
        style={[styles.cancel, {borderTopColor: colors.c54}]}
      >
        <AppText size={16} color={colors.c40} style={styles.label}>
          {cancelText}
        </AppText>
      </TouchableView>
    </Sheet>
  )
}

/** Sheet with options to choose from and a cancel button. */
export const ActionSheet = Object.assign(ActionSheetView, {
  /** Shows the sheet over the current screen, with its options aligned to the start. */
  show: (options: Omit<ActionSheetProps, 'visible' | 'onClose' | 'onAnimationEnd' | 'alignType'>) =>
    showOverlay(onAnimationEnd => <ActionSheetView {...options} alignType="left" onAnimationEnd={onAnimationEnd} />),
})

const styles = StyleSheet.create({
  heading: {alignItems: 'center', marginHorizontal: 15, paddingTop: 40, paddingBottom: 28, borderBottomWidth: 1},
  title: {fontWeight: '500', textAlign: 'center'},
  message: {marginTop: 8, textAlign: 'center'},
  icon: {width: 20, height: 20, marginEnd: 10},
  left: {justifyContent: 'flex-start', paddingHorizontal: 0},
  label: {fontWeight: 'bold'},
  cancel: {minHeight: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', borderTopWidth: 3},
})
