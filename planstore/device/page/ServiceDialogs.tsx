import {t} from '@app/runtime/i18n/t'
import {MobileDataDialog} from '../../common/dialogs/MobileDataDialog'
import {UnlimitedFlowModal} from '../../common/dialogs/UnlimitedFlowModal'
import {ConfirmModal} from '../../common/look/ConfirmModal'
import {useStore} from '../../core/appModel'
import {fullGradeName} from '../../core/grades/fullGradeName'
import {useGoBackOrExit} from '../../core/navigation'
import {findBenefits} from '../../core/records/parseBenefits'
import {FreeModal} from '../cards/FreeModal'
import {LessRightsModal} from '../cards/LessRightsModal'
import type {DeviceService} from './useDeviceService'
import type {ServiceActions} from './useServiceActions'

interface ServiceDialogsProps {
  service: DeviceService
  actions: ServiceActions
  onClick(elementId: string): void
}

const getElementId = (suffix: string) => `vipStrategyServiceDetail_${suffix}`

/** Dialogs that open after a tap on a camera's service screen. */
export function ServiceDialogs({service: {serviceData, page}, actions, onClick}: ServiceDialogsProps) {
  const {dialog, closeDialog} = actions
  const leave = useGoBackOrExit()
  const grades = useStore(state => state.dataCache.rightsList)

  /** Doesn't call `closeDialog`, because `MobileDataDialog` has already done so. */
  function continueOnMobileData() {
    if (dialog?.name !== 'mobileData') return
    if (dialog.next === 'gift') actions.openGift()
    else actions.buy({goodsId: dialog.goodsId, hasAcceptedMobileData: true})
  }
  function upgradeExistingPlan() {
    closeDialog()
    onClick('vDeviceServiceManagement_Upgradeplan')
    actions.openUpgrade()
  }
  function buyNewPlan() {
    closeDialog()
    actions.openGoods(dialog?.name === 'upgrade' ? dialog.goodsId : undefined)
  }
  function activateOperatorPlan() {
    closeDialog()
    actions.activateOperatorPlan()
  }
  function activateFreePlan() {
    closeDialog()
    actions.activateFree()
  }
  function leaveWithoutFreePlan() {
    closeDialog()
    leave()
  }
  return (
    <>
      <MobileDataDialog
        visible={dialog?.name === 'mobileData'}
        confirmId={getElementId('fourCameras_confirm_038463')}
        cancelId={getElementId('fourCameras_cancel_620160')}
        onClose={closeDialog}
        onConfirm={continueOnMobileData}
      />
      <ConfirmModal
        visible={dialog?.name === 'upgrade'}
        title={t('commont.tip.text')}
        content={t('service_introduction_plan_upgrade_popup', {
          param0: fullGradeName(serviceData.upgradablePlan?.grade),
        })}
        conFirmText={t('page.title.plusStrategy')}
        cancelText={t('button.buy')}
        confirm_id={getElementId('havepackge_enable_7a7ca9')}
        cancel_id={getElementId('havepackge_skipbuy_513a96')}
        onClose={closeDialog}
        onCancel={buyNewPlan}
        onConfrim={upgradeExistingPlan}
      />
      <ConfirmModal
        visible={dialog?.name === 'operatorPlan'}
        title={t('commont.tip.text')}
        content={t('inventory.ispActivate.tip')}
        conFirmText={t('button.ok')}
        cancelText={t('button.cancel')}
        confirm_id={getElementId('ispDev_activate_7a7ca9')}
        cancel_id={getElementId('ispDev_skipActivate_513a96')}
        onCancel={closeDialog}
        onConfrim={activateOperatorPlan}
      />
      {dialog?.name === 'free' && (
        <FreeModal
          rightsList={findBenefits(grades, page.rightsLevel)}
          level={page.firstStrategy.level || 'basic'}
          onClose={leaveWithoutFreePlan}
          onConfirm={activateFreePlan}
        />
      )}
      <LessRightsModal
        visible={dialog?.name === 'lessRights'}
        rightsList={serviceData.rightsList}
        deviceRights={serviceData.deviceRightsList}
        onClose={closeDialog}
      />
      <UnlimitedFlowModal visible={dialog?.name === 'unlimitedFlow'} onClose={closeDialog} />
    </>
  )
}
