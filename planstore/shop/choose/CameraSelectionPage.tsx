import {t} from '@app/runtime/i18n/t'
import {useReturn} from '@app/runtime/screen/useReturn'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {DirectedView} from '@app/ui/DirectedView'
import {type ReactNode, useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {type SelectionLimits, useCameraSelection} from '../../common/devices/useCameraSelection'
import {MobileDataDialog} from '../../common/dialogs/MobileDataDialog'
import {BottomBar} from '../../common/look/BottomBar'
import {ThemedButton} from '../../common/look/ThemedButton'
import {useGoBackOrExit} from '../../core/navigation'
import {planChanges} from '../../core/planChanges'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import type {Device, Id} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {CameraCheckboxList} from './CameraCheckboxList'
import {useCameraPages} from './useCameraPages'

interface CameraSelectionPageProps {
  /** Name of the screen in analytics. */
  screenName: string
  /** Whether the cameras are for a gift card that is only for cameras with a `devPaasFlag`. */
  isPlatformCard?: boolean
  /** ID of the offer that a gift card pays for. */
  goodsId?: Id | undefined
  limits: SelectionLimits
  submitLabel: string
  submitId: string
  /** Called once the user has confirmed the selection, including the use of mobile data. */
  onSubmit(cameras: readonly Device[]): void
  /** Further dialogs of the page. */
  children?: ReactNode
}

/** Page for selecting cameras from all cameras of the user. */
export function CameraSelectionPage(props: CameraSelectionPageProps) {
  const {screenName, isPlatformCard = false, goodsId, limits, submitLabel, submitId, onSubmit, children} = props
  const {startTime} = useScreenParams<'vipStrategyBuySelectDevice'>()
  const {colors, isRTL} = usePluginTheme()
  const leave = useGoBackOrExit()
  const report = useLoadReport({screen: screenName, startTime})
  const [isAskingForMobileData, setAskingForMobileData] = useState(false)
  const cameras = useCameraPages({isPlatformCard, goodsId})
  const {chosen, toggle, clear} = useCameraSelection(limits)

  const [hasBought, setBought] = useState(false)
  useEffect(
    () =>
      planChanges.subscribe(planId => {
        // Only a new plan is reported without an ID, which isn't known yet.
        if (!planId) setBought(true)
      }),
    [],
  )
  // Keep the selection when the user returns, unless they have bought a plan in the meantime.
  useReturn(() => {
    if (!hasBought) return
    setBought(false)
    clear()
    void cameras.reload()
  })

  const {isLoaded, failed, items} = cameras
  useOnScreenView(() => {
    report.viewed(isLoaded ? {v_is_shared_device: items.some(({isShare}) => isShare)} : undefined)
    report.loadEnded(isLoaded)
  }, isLoaded || failed)

  function confirmSelection() {
    const usesMobileData = chosen.some(({fourBall}) => fourBall)
    if (usesMobileData) setAskingForMobileData(true)
    else onSubmit(chosen)
  }

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      <Header title={t('service_subscribe_select_cameras')} onBackPress={leave} />
      <CameraCheckboxList
        cameras={cameras}
        chosen={chosen}
        onToggle={toggle}
        isPlatformCard={isPlatformCard}
        elementId="vipStrategyBuySelectDevice_select_0d091f"
        screenName={screenName}
      />
      <BottomBar needLinear={false} style={styles.bar}>
        <ThemedButton elementId={submitId} disabled={!chosen.length} onPress={confirmSelection}>
          {submitLabel}
        </ThemedButton>
      </BottomBar>
      <MobileDataDialog
        visible={isAskingForMobileData}
        confirmId="vipStrategyBuySelectDevice_fourCameras_confirm_038463"
        cancelId="vipStrategyBuySelectDevice_fourCameras_cancel_620160"
        onClose={() => setAskingForMobileData(false)}
        onConfirm={() => onSubmit(chosen)}
      />
      {children}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  bar: {paddingTop: 12},
})
