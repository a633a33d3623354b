import {showOverlay} from '@app/ui/showOverlay'
import {OptionSheet, type OptionSheetProps} from './OptionSheet'

/** Option sheet that can be opened imperatively, outside of components. */
export const ActionSheet = {
  show<Value>(options: Omit<OptionSheetProps<Value>, 'onAnimationEnd'>): void {
    showOverlay(onAnimationEnd => <OptionSheet {...options} onAnimationEnd={onAnimationEnd} />)
  },
}
