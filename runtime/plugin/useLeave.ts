import {useNavigation} from '@react-navigation/native'
import {useRoot} from './useRoot'

/** Goes back one screen; from the first one it asks the host to close the root. */
export function useLeave(): () => void {
  const navigation = useNavigation()
  const {exit} = useRoot()
  return () => (navigation.canGoBack() ? navigation.goBack() : exit())
}
