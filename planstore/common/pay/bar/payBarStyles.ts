import {isAndroid} from '@app/runtime/isAndroid'
import {scaleSize} from '@app/ui/metrics'
import type {TextStyle} from 'react-native'

const lineHeight = 25

/** The price line of the pay bars. */
export const payBarStyles = (): Record<'total' | 'finalPrice' | 'liningPrice', TextStyle> => {
  const digits = isAndroid() ? {fontFamily: 'HarmonyOS Sans'} : {}
  return {
    total: {fontSize: scaleSize(16), fontWeight: 'bold', lineHeight: scaleSize(lineHeight)},
    finalPrice: {fontSize: scaleSize(25), fontWeight: '500', lineHeight: scaleSize(lineHeight), ...digits},
    liningPrice: {
      fontSize: scaleSize(11),
      textDecorationLine: 'line-through',
      lineHeight: scaleSize(lineHeight),
      ...digits,
    },
  }
}
