import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {TouchableView} from './TouchableView'

interface SheetHeaderButton {
  text: string
  elementId?: string | undefined
  onPress(): void
}

interface SheetHeaderProps {
  title?: string | undefined
  titleId?: string
  onTitlePress?: () => void
  cancel: SheetHeaderButton
  confirm: SheetHeaderButton
}

/** Header of a picker sheet, with a cancel button, a title and a confirm button. */
export function SheetHeader({title, titleId, onTitlePress, cancel, confirm}: SheetHeaderProps) {
  const {c10, c40, c41} = usePluginTheme().colors
  return (
    <View style={styles.row}>
      <SideButton {...cancel} color={c41} />
      <TouchableView elementId={titleId} onPress={onTitlePress} style={styles.middle}>
        <AppText role="heading" size={20} numberOfLines={1} adjustsFontSizeToFit color={c40} style={styles.title}>
          {title}
        </AppText>
      </TouchableView>
      <SideButton {...confirm} color={c10} />
    </View>
  )
}

const SideButton = ({text, color, elementId, onPress}: SheetHeaderButton & {color: string}) => (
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
