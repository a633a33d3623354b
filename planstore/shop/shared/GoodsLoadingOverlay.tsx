import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {LayerPortal} from '@app/ui/LayerPortal'
import {useIsFocused} from '@react-navigation/native'
import {SpinnerOverlay} from '../../common/SpinnerOverlay'

/** Loading overlay of a goods screen. Hidden while another screen is in front, so that it doesn't cover that one. */
export function GoodsLoadingOverlay() {
  const {colors} = usePluginTheme()
  const isFocused = useIsFocused()
  if (!isFocused) return null
  return (
    <LayerPortal>
      <SpinnerOverlay background={colors.c43_50} />
    </LayerPortal>
  )
}
