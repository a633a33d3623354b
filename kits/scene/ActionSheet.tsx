import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {OptionSheet, type OptionSheetProps} from './OptionSheet'

/** Option sheet that can be opened imperatively, outside of components. */
export const ActionSheet = {
  show<Value>(options: Omit<OptionSheetProps<Value>, 'onAnimationEnd'>): void {
    showOverlay(LPortal, onAnimationEnd => <OptionSheet {...options} onAnimationEnd={onAnimationEnd} />)
  },
}
