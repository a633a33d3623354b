import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {named} from '@app/ui/named'
import Svg, {Defs, LinearGradient, Stop, VectorText} from '@app/ui/vector'
import {useId} from 'react'
import {StyleSheet, View} from 'react-native'
import {tagLines} from './tagLines'

const SIZE = 20
const LINE = 30
const WIDEST = 170

/** A short text whose letters run from one colour into another, on a tinted pill. */
export function GradientTagText({text}: {text: string}) {
  const {c32, c117, c206_10} = usePluginTheme().colors
  const id = useId()
  const lines = tagLines(text, WIDEST, SIZE)
  return (
    <View role="img" {...named(text)} style={[styles.pill, {backgroundColor: c206_10}]}>
      <Svg width={WIDEST} height={Math.max(1, lines.length) * LINE}>
        <Defs>
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1="30" y1="0" x2={WIDEST - 30} y2="0">
            <Stop offset="0" stopColor={c32} />
            <Stop offset="1" stopColor={c117} />
          </LinearGradient>
        </Defs>
        {lines.map((line, place) => (
          <VectorText
            key={line}
            x={WIDEST / 2}
            y={(place + 0.5) * LINE + 0.4 * SIZE}
            fontSize={SIZE}
            fontWeight="bold"
            textAnchor="middle"
            fill={`url(#${id})`}
          >
            {line}
          </VectorText>
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({pill: {borderRadius: 8, alignItems: 'center'}})
