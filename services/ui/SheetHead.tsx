import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {TouchableView} from './TouchableView'

interface HeadButton {
  text: string
  color: string
  elementId?: string | undefined
  onPress(): void
}

interface SheetHeadProps {
  title?: string | undefined
  titleColor: string
  titleId?: string
  onTitlePress?: () => void
  cancel: HeadButton
  confirm: HeadButton
}

/** Header of a picker sheet, with a cancel button, a title and a confirm button. */
export const SheetHead = ({title, titleColor, titleId, onTitlePress, cancel, confirm}: SheetHeadProps) => (
  <View style={styles.row}>
    <End {...cancel} />
    <TouchableView elementId={titleId} onPress={onTitlePress} style={styles.middle}>
      <AppText role="heading" size={20} numberOfLines={1} adjustsFontSizeToFit color={titleColor} style={styles.title}>
        {title}
      </AppText>
    </TouchableView>
    <End {...confirm} />
  </View>
)

const End = ({text, color, elementId, onPress}: HeadButton) => (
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
