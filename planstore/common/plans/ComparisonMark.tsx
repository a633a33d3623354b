import {t} from '@app/runtime/i18n/t'
import {named} from '@app/ui/named'
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface ComparisonMarkProps {
  isGiven: boolean
  /** What is compared, where nothing beside the mark says it. */
  of?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A tick or a cross of a comparison, which screen readers read as "Yes" or "No". */
export function ComparisonMark({isGiven, of, style, children}: ComparisonMarkProps) {
  const answer = t(`vasGoods:momopay.checkPay.${isGiven ? 'yes' : 'no'}`)
  return (
    <View role="img" {...named(of ? `${of}: ${answer}` : answer)} style={style}>
      {children}
    </View>
  )
}
