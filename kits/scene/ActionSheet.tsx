import {showOverlay} from '@app/ui/showOverlay'
import {LPortal} from '../lkit/LPortal'
import {OptionSheet, type OptionSheetProps} from './OptionSheet'

/** A sheet of options, for code that draws nothing itself. */
export const ActionSheet = {
  show<Value>(options: Omit<OptionSheetProps<Value>, 'onAnimationEnd'>): void {
    showOverlay(LPortal, onAnimationEnd => <OptionSheet {...options} onAnimationEnd={onAnimationEnd} />)
  },
}
