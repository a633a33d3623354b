import {t} from '@app/runtime/i18n/t'
import {getLabelProps} from '@app/ui/getLabelProps'
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface ComparisonMarkProps {
  isIncluded: boolean
  /** Name of the compared feature for screen readers, if no text beside the mark says it. */
  feature?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Check mark or cross in a comparison, read as "Yes" or "No" by screen readers. */
export function ComparisonMark({isIncluded, feature, style, children}: ComparisonMarkProps) {
  const answer = t(`vasGoods:momopay.checkPay.${isIncluded ? 'yes' : 'no'}`)
  return (
    <View role="img" {...getLabelProps(feature ? `${feature}: ${answer}` : answer)} style={style}>
      {children}
    </View>
  )
}
