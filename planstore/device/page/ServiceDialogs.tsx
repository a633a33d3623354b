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
export function ServiceDialogs({service: {answers, page}, actions, onClick}: ServiceDialogsProps) {
  const {dialog, close, buy, openGoods, openGift, activateFree, openUpgrade, activateIsp} = actions
  const leave = useGoBackOrExit()
  const grades = useStore(state => state.dataCache.rightsList)
  const rights = findBenefits(grades, page.rightsLevel)
  /** Returns a handler that closes the dialog before calling `next`, which may open another one. */
  const closeThen = (next: () => unknown) => () => {
    close()
    next()
  }
  return (
    <>
      <MobileDataDialog
        visible={dialog?.name === 'mobileData'}
        confirmId={getElementId('fourCameras_confirm_038463')}
        cancelId={getElementId('fourCameras_cancel_620160')}
        onClose={close}
        onConfirm={() =>
          dialog?.name === 'mobileData' && (dialog.next === 'gift' ? openGift() : buy(dialog.goodsId, true))
        }
      />
      <ConfirmModal
        visible={dialog?.name === 'upgrade'}
        title={t('commont.tip.text')}
        content={t('service_introduction_plan_upgrade_popup', {param0: fullGradeName(answers.upgrade?.grade)})}
        conFirmText={t('page.title.plusStrategy')}
        cancelText={t('button.buy')}
        confirm_id={getElementId('havepackge_enable_7a7ca9')}
        cancel_id={getElementId('havepackge_skipbuy_513a96')}
        onClose={close}
        onCancel={closeThen(() => openGoods(dialog?.name === 'upgrade' ? dialog.goodsId : undefined))}
        onConfrim={closeThen(() => {
          onClick('vDeviceServiceManagement_Upgradeplan')
          openUpgrade()
        })}
      />
      <ConfirmModal
        visible={dialog?.name === 'isp'}
        title={t('commont.tip.text')}
        content={t('inventory.ispActivate.tip')}
        conFirmText={t('button.ok')}
        cancelText={t('button.cancel')}
        confirm_id={getElementId('ispDev_activate_7a7ca9')}
        cancel_id={getElementId('ispDev_skipActivate_513a96')}
        onCancel={close}
        onConfrim={closeThen(activateIsp)}
      />
      {dialog?.name === 'free' && (
        <FreeModal
          rightsList={rights}
          level={page.firstStrategy.level || 'basic'}
          onClose={closeThen(leave)}
          onConfirm={closeThen(activateFree)}
        />
      )}
      <LessRightsModal
        visible={dialog?.name === 'lessRights'}
        rightsList={answers.rightsList}
        deviceRights={answers.deviceRightsList}
        onClose={close}
      />
      <UnlimitedFlowModal visible={dialog?.name === 'unlimitedFlow'} onClose={close} />
    </>
  )
}
