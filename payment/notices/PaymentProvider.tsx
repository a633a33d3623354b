import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {type ComponentType, type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import type {ModalRequest, ProjectInfo} from '../core/types'
import {takeCharge} from './modalStack'

export interface PaymentProviderProps {
  /** Its edition and prefix hold for all payments from the moment that the provider stands. */
  projectInfo?: Pick<ProjectInfo, 'environment' | 'nativePrefix'>
  /** Of confirm buttons that bring no colour of their own. */
  themeColor?: string
  customModal?: ComponentType<ModalRequest>
  children?: ReactNode
}

/** Shows the dialogs of payments over what it holds. */
export function PaymentProvider({
  projectInfo,
  themeColor,
  customModal: Dialog = SimpleModal,
  children,
}: PaymentProviderProps) {
  const {colors} = usePluginTheme()
  const [request, setRequest] = useState<ModalRequest>()
  const brand = themeColor ?? colors.c10

  const show = useEffectEvent((asked: ModalRequest) => {
    const {buttons} = asked
    setRequest({...asked, ...(buttons && {buttons: {confirmBackgroundColor: brand, ...buttons}})})
  })
  const begin = useEffectEvent(() => {
    PaymentLibConfig.environment = projectInfo?.environment
    if (projectInfo?.nativePrefix) PaymentLibConfig.nativePrefix = projectInfo.nativePrefix
  })
  useEffect(() => {
    begin()
    return takeCharge({show: asked => show(asked), hide: () => setRequest(undefined)})
  }, [])

  return (
    <>
      {children}
      {request && <Dialog {...request} />}
    </>
  )
}
