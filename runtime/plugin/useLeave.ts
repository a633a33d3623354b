import {useNavigation} from '@react-navigation/native'
import {useContext} from 'react'
import {CrashContext} from './CrashContext'

/** Goes back one screen; from the first one it asks the host to close the container. */
export function useLeave(): () => void {
  const navigation = useNavigation()
  const {onClose} = useContext(CrashContext)
  return () => (navigation.canGoBack() ? navigation.goBack() : onClose?.())
}
