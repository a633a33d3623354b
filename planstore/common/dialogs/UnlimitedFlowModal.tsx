import {t} from '@app/runtime/i18n/t'
import {SimpleModal} from '@app/services/ui/SimpleModal'

/** Dialog explaining that a camera with unlimited mobile data can't have a plan. */
export const UnlimitedFlowModal = ({visible, onClose}: {visible: boolean; onClose?: () => void}) => (
  <SimpleModal
    visible={visible}
    title={t('service.unsaved.title')}
    content={t('service_4g_block_popup_for_purchase')}
    buttons={{confirm: t('common_got_it_button'), confirmElementId: 'vipStrategy_UnlimitedFlowModal_b394e9'}}
    onCancel={onClose}
    onConfirm={onClose}
  />
)
