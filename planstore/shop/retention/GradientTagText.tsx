import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {getLabelProps} from '@app/ui/getLabelProps'
import {StyleSheet, View} from 'react-native'
import {GradientText} from '../../common/look/GradientText'
import {splitIntoLines} from './splitIntoLines'

const FONT_SIZE = 20
const LINE_HEIGHT = 30
const MAX_WIDTH = 170

/** Short text with a color gradient, on a tinted pill. */
export function GradientTagText({text}: {text: string}) {
  const {c32, c117, c206_10} = usePluginTheme().colors
  return (
    <View role="img" {...getLabelProps(text)} style={[styles.pill, {backgroundColor: c206_10}]}>
      {splitIntoLines(text, MAX_WIDTH, FONT_SIZE).map(line => (
        <GradientText
          key={line}
          text={line}
          height={LINE_HEIGHT}
          fontSize={FONT_SIZE}
          colors={[c32, c117]}
          angle={90}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({pill: {minHeight: LINE_HEIGHT, borderRadius: 8}})
