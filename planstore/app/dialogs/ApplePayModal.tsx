import {useState} from 'react'
import {AppStoreConnecting} from '../../common/dialogs/AppStoreConnecting'
import {useContainerDialog} from './useContainerDialog'

/** Stands over all screens while a purchase is with the App Store. */
export function ApplePayModal() {
  const [isOpen, setOpen] = useState(false)
  useContainerDialog('appStore', () => ({open: () => setOpen(true), close: () => setOpen(false)}))
  return <AppStoreConnecting visible={isOpen} />
}
