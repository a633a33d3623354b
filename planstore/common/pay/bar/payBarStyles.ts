import {isAndroid} from '@app/runtime/phone/isAndroid'
import type {TextStyle} from 'react-native'

interface PayBarStyles extends Record<'total' | 'finalPrice' | 'liningPrice', TextStyle> {
  /** Font size of the currency symbol before the price. */
  signSize: number
}

/** Styles for the row with the price in payment bars. */
export const payBarStyles = (scaleSize: (size: number) => number): PayBarStyles => {
  const digits = isAndroid() ? {fontFamily: 'HarmonyOS Sans'} : {}
  const line = {lineHeight: scaleSize(25)}
  return {
    total: {fontSize: scaleSize(16), fontWeight: 'bold', ...line},
    signSize: scaleSize(14),
    finalPrice: {fontSize: scaleSize(25), fontWeight: '500', ...line, ...digits},
    liningPrice: {fontSize: scaleSize(11), textDecorationLine: 'line-through', ...line, ...digits},
  }
}
