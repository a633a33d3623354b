import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Above} from '@app/ui/Above'
import {Spinner} from '@app/ui/Spinner'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useContainerDialog} from './useContainerDialog'

/** Overlay above everything, even the header, while an order is in progress. Also blocks the system back button. */
export function OrderingCover() {
  const {c10, c56} = usePluginTheme().colors
  const [isOpen, setOpen] = useState(false)
  useContainerDialog('ordering', () => ({open: () => setOpen(true), close: () => setOpen(false)}))
  if (!isOpen) return null
  return (
    <Above isOverlay>
      <View style={[StyleSheet.absoluteFill, styles.cover, {backgroundColor: c56}]}>
        <Spinner size={20} color={c10} />
      </View>
    </Above>
  )
}

const styles = StyleSheet.create({cover: {alignItems: 'center', justifyContent: 'center'}})
