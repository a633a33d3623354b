import {getPhoneOS} from '@app/runtime/phone/phone'
import {getScreenHeight} from '@app/runtime/phone/windowSize'
import {navigationBarHeight} from '@app/ui/metrics'

/** Sizes shared by the screens and dialogs of the service plug-ins. */
export const kitSizes = {
  headerHeight: navigationBarHeight,
  /** Space that screens leave below their content for the button bar. */
  get bottomHeight() {
    return getPhoneOS() === 'ios' ? 109 : 90
  },
  // Font sizes
  h1: 23,
  h2: 20,
  text: 16,
  tip: 14,
  dialogBottomHeight: 70,
  get dialogBodyHeight() {
    const height = getScreenHeight() || 750
    return {minHeight: height * 0.2, maxHeight: height * 0.5}
  },
}
