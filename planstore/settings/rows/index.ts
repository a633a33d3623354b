// Entry point to the controls for settings screens, under uniform names. The screens of the plan store import each
// control from its own file.

export {TouchableView} from '@app/services/ui/TouchableView'
export {Toggle as Switch} from '@app/ui/Toggle'
export {toast as Toast} from '@app/ui/toast'
export {DialogModal} from '../../common/dialogs/DialogModal'
export {PagerDots as Pagination} from '../../common/introduce/PagerDots'
export {BottomBar as FooterContainer} from '../../common/look/BottomBar'
export {PlanCheckbox as Checkbox} from '../../common/look/PlanCheckbox'
export {PlanIcon as Icon} from '../../common/look/PlanIcon'
export {ThemedButton as Button} from '../../common/look/ThemedButton'
export {BuyEnterCarryRenewTips} from '../../common/pay/bar/BuyEnterCarryRenewTips'
export {PayBar as BuyEnter} from '../../common/pay/bar/PayBar'
export {MVItem} from './MVItem'
export {MVSwitchItem} from './MVSwitchItem'
export {MVSwitchItemWithTitleButton} from './MVSwitchItemWithTitleButton'
