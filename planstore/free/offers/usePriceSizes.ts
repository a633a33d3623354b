import {useOnChange} from '@app/ui/useOnChange'
import {useScaleSize} from '@app/ui/useScaleSize'
import {useState} from 'react'

/** Font size shared by all prices of a list. Prices that don't fit shrink it. */
export interface PriceFontSize {
  size: number
  setSize(size: number): void
}

/** Font sizes of the main price on each card, and of the smaller one below or beside it. */
export interface PriceSizes {
  main: PriceFontSize
  small: PriceFontSize
}

/** Holds the font sizes of the prices in a list of offers. */
export function usePriceSizes(): PriceSizes {
  const scaleSize = useScaleSize()
  return {main: usePriceFontSize(scaleSize(20)), small: usePriceFontSize(scaleSize(11))}
}

/** Holds a font size that prices may shrink. Resets it when `initial` changes, as the screen was rotated or folded. */
export function usePriceFontSize(initial: number): PriceFontSize {
  const [size, setSize] = useState(initial)
  useOnChange(initial, () => setSize(initial))
  return {size, setSize}
}
