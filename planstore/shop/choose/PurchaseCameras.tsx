import {t} from '@app/runtime/i18n/t'
import {useLensLimit} from '../../common/devices/useLensLimit'
import {useNavigate} from '../../core/navigation'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {Device} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {CameraSelectionPage} from './CameraSelectionPage'

const screenName = 'vBuyPlanSelectCameras'

/** Page for selecting the cameras to buy a plan for. Leads to the shop. */
export function PurchaseCameras() {
  const params = useScreenParams<'vipStrategyBuySelectDevice'>()
  const go = useNavigate()
  const {sendScreenClick} = usePlanTracking()
  const limit = useLensLimit()

  function openShop(cameras: readonly Device[]) {
    const {fromMyServiceDetail, scene, isFromMessageForAndroidPay, initLevel} = params
    const isShare = cameras.some(camera => camera.isShare)
    const hasSeveral = cameras.length > 1
    sendScreenClick({
      v_element_id: 'vBuyPlanSelectCameras_submitSelectCam',
      v_is_shared_device: isShare,
      v_screen_name: screenName,
      v_option_clicked: hasSeveral ? 'vSelectSeveralCameras' : 'vSelectOneCameras',
    })
    go({
      route: 'vipStrategyGoods',
      params: {
        deviceList: [...cameras],
        batchBuy: hasSeveral,
        isShare,
        fromMyServiceDetail,
        scene,
        isFromMessageForAndroidPay,
        initLevel,
        isFromDeviceEntry: false,
      },
    })
  }

  return (
    <CameraSelectionPage
      screenName={screenName}
      limits={{limit}}
      submitLabel={t('common_confirm')}
      submitId="vipStrategyBuySelectDevice_save_7b5780"
      onSubmit={openShop}
    />
  )
}
