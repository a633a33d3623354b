import {t} from '@app/runtime/i18n/t'
import {getLabelProps} from '@app/ui/getLabelProps'
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface ComparisonMarkProps {
  isIncluded: boolean
  /** Text that tells screen readers what the mark refers to, if no text beside the mark does. */
  subject?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Check mark or cross in a comparison, read as "Yes" or "No" by screen readers. */
export function ComparisonMark({isIncluded, subject, style, children}: ComparisonMarkProps) {
  const answer = t(`vasGoods:momopay.checkPay.${isIncluded ? 'yes' : 'no'}`)
  return (
    <View role="img" {...getLabelProps(subject ? `${subject}: ${answer}` : answer)} style={style}>
      {children}
    </View>
  )
}
