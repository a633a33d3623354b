import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {LayerPortal} from '@app/ui/LayerPortal'
import {Spinner} from '@app/ui/Spinner'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useRegisterDialog} from './useRegisterDialog'

/**
 * Overlay that covers everything, even the header, while an order is in progress. It also blocks the system back
 * button.
 */
export function OrderingOverlay() {
  const {c10, c56} = usePluginTheme().colors
  const [isOpen, setOpen] = useState(false)
  useRegisterDialog('ordering', () => ({open: () => setOpen(true), close: () => setOpen(false)}))
  if (!isOpen) return null
  return (
    <LayerPortal isOverlay>
      <View style={[StyleSheet.absoluteFill, styles.cover, {backgroundColor: c56}]}>
        <Spinner size={20} color={c10} />
      </View>
    </LayerPortal>
  )
}

const styles = StyleSheet.create({cover: {alignItems: 'center', justifyContent: 'center'}})
