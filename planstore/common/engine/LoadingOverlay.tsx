import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Above} from '@app/ui/Above'
import {LoadingLayer} from '../LoadingLayer'
import type {Loading} from './useGoodsEngine'

/**
 * Covers a goods page while it works. `isAbove`: also over its dialogs, and the back key does nothing. What the App Store has
 * is covered by the payment engine.
 */
export function LoadingOverlay({kind, isAbove}: {kind: Loading; isAbove: boolean}) {
  const {colors} = usePluginTheme()
  if (!kind) return null
  return (
    <Above isOverlay={isAbove}>
      <LoadingLayer background={colors.c43_50} />
    </Above>
  )
}
