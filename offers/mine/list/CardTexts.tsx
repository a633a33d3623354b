import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'

interface CardTextsProps {
  title: string
  text: string
  colors: {title: string; text: string}
}

/** Name and description of a service. A long name shrinks before it's truncated. */
export const CardTexts = ({title, text, colors}: CardTextsProps) => (
  <View style={styles.texts}>
    <AppText
      size={23}
      color={colors.title}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.6}
      style={styles.title}
    >
      {title}
    </AppText>
    <AppText size={11} color={colors.text} numberOfLines={2} style={styles.text}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  texts: {alignItems: 'flex-start', paddingStart: 15, paddingEnd: 109},
  title: {lineHeight: 32.3, fontWeight: 'bold'},
  text: {marginTop: 4},
})
