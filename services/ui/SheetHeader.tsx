import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {TouchableView} from './TouchableView'

interface SheetHeaderButton {
  text: string
  color: string
  elementId?: string | undefined
  onPress(): void
}

interface SheetHeaderProps {
  title?: string | undefined
  titleColor: string
  titleId?: string
  onTitlePress?: () => void
  cancel: SheetHeaderButton
  confirm: SheetHeaderButton
}

/** Header of a picker sheet, with a cancel button, a title and a confirm button. */
export const SheetHeader = ({title, titleColor, titleId, onTitlePress, cancel, confirm}: SheetHeaderProps) => (
  <View style={styles.row}>
    <SideButton {...cancel} />
    <TouchableView elementId={titleId} onPress={onTitlePress} style={styles.middle}>
      <AppText role="heading" size={20} numberOfLines={1} adjustsFontSizeToFit color={titleColor} style={styles.title}>
        {title}
      </AppText>
    </TouchableView>
    <SideButton {...confirm} />
  </View>
)

const SideButton = ({text, color, elementId, onPress}: SheetHeaderButton) => (
  <TouchableView hitSlop={30} elementId={elementId} onPress={onPress}>
    <AppText size={17} color={color} style={styles.title}>
      {text}
    </AppText>
  </TouchableView>
)

const styles = StyleSheet.create({
  row: {minHeight: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
  middle: {flex: 1},
  title: {fontWeight: 'bold', textAlign: 'center'},
})
