import {useRoot} from '@app/runtime/plugin/useRoot'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {type ComponentType, type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import type {ModalRequest, ProjectInfo} from '../core/types'
import {AppStoreOverlay} from './AppStoreOverlay'
import {registerPaymentLayers} from './paymentLayers'

export interface PaymentProviderProps {
  /** Edition and bridge path prefix to use for all payments. Applied once, on mount. */
  projectInfo?: Pick<ProjectInfo, 'environment' | 'nativePrefix'>
  /** Background color of confirm buttons that don't set their own. */
  themeColor?: string
  customModal?: ComponentType<ModalRequest>
  children?: ReactNode
}

/** Renders its children and, on top of them, payment dialogs and the overlay for App Store purchases. */
export function PaymentProvider({
  projectInfo,
  themeColor,
  customModal: Dialog = SimpleModal,
  children,
}: PaymentProviderProps) {
  const {colors} = usePluginTheme()
  const {stack, exit} = useRoot()
  const [request, setRequest] = useState<ModalRequest>()
  const [purchase, setPurchase] = useState<{onLeave(): void}>()
  const confirmBackgroundColor = themeColor ?? colors.c10

  const show = useEffectEvent((modalRequest: ModalRequest) => {
    const buttons = modalRequest.buttons && {confirmBackgroundColor, ...modalRequest.buttons}
    setRequest({...modalRequest, buttons})
  })
  const applyProjectInfo = useEffectEvent(() => {
    // Without an edition, payments use that of the build. Without a prefix, they keep the current one.
    PaymentLibConfig.environment = projectInfo?.environment
    if (projectInfo?.nativePrefix) PaymentLibConfig.nativePrefix = projectInfo.nativePrefix
  })
  useEffect(() => {
    applyProjectInfo()
    return registerPaymentLayers({
      show: modalRequest => show(modalRequest),
      hide: () => setRequest(undefined),
      cover(onLeave) {
        const newPurchase = {onLeave}
        setPurchase(newPurchase)
        // When the purchase ends, the overlay may belong to a newer one, which keeps it.
        const uncover = () => setPurchase(current => (current === newPurchase ? undefined : current))
        return uncover
      },
    })
  }, [])

  function leave() {
    purchase?.onLeave()
    if (stack?.current?.canGoBack()) stack.current.goBack()
    else exit()
  }

  return (
    <>
      {children}
      {request && <Dialog {...request} />}
      {purchase && <AppStoreOverlay onLeave={leave} />}
    </>
  )
}
