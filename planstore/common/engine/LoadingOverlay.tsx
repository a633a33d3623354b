import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Above} from '@app/ui/Above'
import {AppStoreConnecting} from '../dialogs/AppStoreConnecting'
import {LoadingLayer} from '../LoadingLayer'
import type {Loading} from './useGoodsEngine'

/** What a goods page waits for. `isAbove`: also over its dialogs, and the back key does nothing. */
export function LoadingOverlay({kind, isAbove}: {kind: Loading; isAbove: boolean}) {
  const {colors} = usePluginTheme()
  return (
    <>
      {kind === 'normal' && (
        <Above isOverlay={isAbove}>
          <LoadingLayer background={colors.c43_50} />
        </Above>
      )}
      <AppStoreConnecting visible={kind === 'applePay'} />
    </>
  )
}
