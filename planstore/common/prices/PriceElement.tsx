import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native'
import {shrinkPriceFont} from './shrinkPriceFont'

/** One size for all prices of a list. It only decreases, when one of them is too wide. */
export function usePriceSize(initial: number) {
  const [size, setSize] = useState(initial)
  return {size, setSize}
}
export type PriceSize = ReturnType<typeof usePriceSize>

interface PriceElementProps {
  /** In front of the amount. */
  currency: string
  /** The amount before and behind its point; no digits at all when empty. */
  parts: readonly (string | undefined)[]
  /** Behind it, such as "/mo". */
  suffix: string
  color: string
  suffixColor?: string | undefined
  /** Of the cents and of the suffix, against the whole part. */
  centsScale?: number
  suffixScale?: number
  /** Width that it must fit into. */
  limit: number
  font: PriceSize
  /** The main price's size, when this is the line below it. */
  reference?: number | undefined
  style?: StyleProp<ViewStyle>
}

/** A price in one line. */
export function PriceElement(props: PriceElementProps) {
  const {currency, parts, suffix, color, suffixColor = color, centsScale = 0.8, suffixScale = 0.7} = props
  const {limit, font, reference, style} = props
  const [whole = '', cents] = parts
  const {size} = font
  const piece = (text: string, scale: number) => <Text style={{fontSize: size * scale}}>{text}</Text>
  return (
    <View style={[styles.frame, {width: limit}, style]}>
      {/* Room for the whole line, however long: only so its own width can be told. */}
      <View style={[styles.line, {width: limit * 4}]}>
        <AppText
          size={size}
          color={color}
          numberOfLines={1}
          style={styles.text}
          onLayout={({nativeEvent}) => {
            const {width} = nativeEvent.layout
            const next = width > limit + 0.5 ? shrinkPriceFont(size, limit, width, reference) : undefined
            if (next) font.setSize(next)
          }}
        >
          {piece(currency, reference ? 1 : 0.8)}
          {whole}
          {cents && piece(`.${cents}`, centsScale)}
          <Text style={{fontSize: size * suffixScale, color: suffixColor}}>{suffix}</Text>
        </AppText>
      </View>
    </View>
  )
}

type PriceElementSmallProps = Omit<PriceElementProps, 'centsScale' | 'suffixScale' | 'reference'> & {reference: number}

/** The price of a whole period, below the one of a month. */
export const PriceElementSmall = (props: PriceElementSmallProps) => (
  <PriceElement {...props} centsScale={1} suffixScale={1} />
)

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  line: {alignItems: 'flex-start'},
  text: {fontWeight: '500'},
})
