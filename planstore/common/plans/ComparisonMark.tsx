import {t} from '@app/runtime/i18n/t'
import {named} from '@app/ui/named'
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface ComparisonMarkProps {
  isGiven: boolean
  /** Name of the compared feature for screen readers, if no text beside the mark says it. */
  of?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Check mark or cross in a comparison, read as "Yes" or "No" by screen readers. */
export function ComparisonMark({isGiven, of, style, children}: ComparisonMarkProps) {
  const answer = t(`vasGoods:momopay.checkPay.${isGiven ? 'yes' : 'no'}`)
  return (
    <View role="img" {...named(of ? `${of}: ${answer}` : answer)} style={style}>
      {children}
    </View>
  )
}
