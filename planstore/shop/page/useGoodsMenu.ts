import {t} from '@app/runtime/i18n/t'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {useApp} from '../../core/appModel'
import {gotoRecycleBinRecordList} from '../../core/bridge'
import {useNavigate} from '../../core/navigation'
import {getCameraFields} from '../../core/track/getCameraFields'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {Device} from '../../core/types'
import type {MenuEntry} from './HeaderMenu'

interface GoodsMenuSource {
  devices: Device[]
  isShare: boolean | undefined
  screenName: string
  compareGrades(): void
}

/** Returns the entries of the header menu. */
export function useGoodsMenu({devices, isShare, screenName, compareGrades}: GoodsMenuSource): MenuEntry[] {
  const hasGiftCards = useApp(app => app.enabledPointCard)
  const {sendScreenClick} = usePlanTracking()
  const go = useNavigate()

  function openGiftCards() {
    const onlyCamera = devices.length === 1 ? devices[0] : undefined
    sendScreenClick({
      v_screen_name: screenName,
      v_element_id: 'v_oucher',
      v_is_shared_device: isShare,
      ...getCameraFields(onlyCamera),
    })
    go({route: 'vipStrategyGift', how: 'push'})
  }
  const giftCardEntry = {text: t('button.gift'), elementId: 'vipStrategyGoods_moreGift_8052c8', onPress: openGiftCards}
  return [
    {
      text: t('vasGoods:service.introduce.equit'),
      elementId: 'vipStrategy_GradeSpecificationGoods_moreModalToBenefit_12107c',
      onPress: compareGrades,
    },
    ...(hasGiftCards ? [giftCardEntry] : []),
    {
      text: t('service.list.title'),
      elementId: 'vipStrategyGoods_morePlan_8042c8',
      onPress: () => go({route: 'vipStrategyIndex'}),
    },
    {
      text: t('me_service_unbind_device_cloud_recordings'),
      elementId: 'vipStrategyGoods_moreHistory_8032c8',
      onPress: () => void gotoRecycleBinRecordList().catch(showOpenFailure),
    },
  ]
}
