import {useState} from 'react'
import type {BuyCheck} from '../../common/buying/useBuyCheck'
import {useNavigate} from '../../core/navigation'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {Device} from '../../core/types'

/** Leads the user from the plan hub to the shop, to buy a plan for the selected cameras. */
export function useBuyForCameras(cameras: Device[], checkPurchase: BuyCheck) {
  const {sendScreenClick} = usePlanTracking()
  const go = useNavigate()
  /** Cameras that the mobile data dialog asks about, even if the selection changes meanwhile. */
  const [mobileDataCameras, setMobileDataCameras] = useState<Device[]>()

  function openShop(boughtFor: Device[]) {
    const isShare = boughtFor.some(camera => camera.isShare)
    const hasSeveral = boughtFor.length > 1
    sendScreenClick({
      v_element_id: 'vBuyPlanSelectCameras_submitSelectCam',
      v_is_shared_device: isShare,
      v_screen_name: 'vServicePlanHub',
      v_option_clicked: hasSeveral ? 'vSelectSeveralCameras' : 'vSelectOneCameras',
    })
    go({
      route: 'vipStrategyGoods',
      params: {
        deviceList: boughtFor,
        batchBuy: hasSeveral,
        isShare,
        // "MyServiceDetail" is the plan hub, to which the user returns after the purchase.
        fromMyServiceDetail: true,
        pageType: 'fromNewMyServiceDetail',
        isFromDeviceEntry: false,
      },
    })
  }

  return {
    /** Opens the shop after the purchase checks, but first warns if a camera uses mobile data. */
    buy() {
      sendScreenClick({v_element_id: 'vMyServiceDetail_Subscribe', v_screen_name: 'vServicePlanHub'})
      checkPurchase({}, () => {
        const usesMobileData = cameras.some(({fourBall}) => fourBall)
        if (usesMobileData) setMobileDataCameras(cameras)
        else openShop(cameras)
      })
    },
    isMobileDataDialogOpen: mobileDataCameras !== undefined,
    closeMobileDataDialog: () => setMobileDataCameras(undefined),
    confirmMobileData() {
      if (mobileDataCameras) openShop(mobileDataCameras)
    },
  }
}
