import type {View, VisibleControl} from './getVisibleContent'

/** Buttons with which the user approves or refuses a payment. */
export const approvalLabels = /^(Approve|Pay|Buy)$/
export const refusalLabels = /^(Cancel|Decline|Fail)$/

/** Whether a payment provider's page is open, such as the App Store. */
export const isPaymentPage = ({hostButtons}: View): boolean => hostButtons.some(label => approvalLabels.test(label))

/** Whether another page outside the plug-in is open, such as the order plug-in's. */
export const isOtherHostPage = (view: View): boolean => view.hostButtons.length > 0 && !isPaymentPage(view)

/** Whether the result page is still waiting for the server to confirm the payment. */
export const isPending = ({text}: View): boolean => /Checking your payment|Network error/.test(text)

// Some results say "Next, activate Scene Agent." instead of "Purchase Successful".
export const isResultPage = ({text}: View): boolean => /Successful|Payment failed|Scene Agent/.test(text)
// A page that only says "Success" may still open the purchased plan, so a walk doesn't end there. If nothing follows,
// it counts as a success.
export const isSuccess = (text: string): boolean => /Success|Scene Agent/.test(text)

const payButtonIds =
  /paypal_Enter|payType\d|UpgradeIOSForChannel_continue|vipStrategyUpgrade_IOSStrategyUpgrade|vipStrategyFreeStrategy_activate/

/** Whether a control changes what is selected. */
const isChoice = ({role, id}: VisibleControl) =>
  ['tab', 'radio', 'switch'].includes(role) ||
  /selectStrategy|selectFreeStrategy|(increase|decrease)Number|channel(Up|Down)/.test(id)

/** Buttons that lead on, the most important first. */
const continueLabels = [
  'Agree and Continue',
  'Authorize',
  'Retry',
  'Refresh',
  'Buy Now',
  'Start Free Trial',
  'Continue',
  'OK',
  'View details',
]

/** Finds the controls that help the user to buy something in the plan store. */
export function findStoreControls({controls}: View) {
  const cameras = controls.filter(({role, text}) => role === 'checkbox' && text.startsWith('Camera'))
  const isCameraSelected = cameras.some(({isChosen}) => isChosen)
  const [continueButton] = continueLabels.flatMap(label => controls.filter(({text}) => text === label))
  return {
    /** Cameras of which the user still has to select one. */
    requiredCameras: isCameraSelected ? [] : cameras,
    /** Options that aren't selected. */
    choices: controls.filter(control => isChoice(control) && !control.isChosen),
    payButtons: controls.filter(({id}) => payButtonIds.test(id)),
    continueButton,
    backButton: controls.find(({id}) => id.includes('header-back')),
  }
}
