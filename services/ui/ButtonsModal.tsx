import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DialogText} from '@app/ui/DialogText'
import {Sheet} from '@app/ui/Sheet'
import {useVisibility} from '@app/ui/useVisibility'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {TouchableView} from './TouchableView'

export interface ButtonsModalProps {
  isVisible: boolean
  buttons?: readonly {onPress?: () => void; children: ReactNode; elementId?: string}[]
}

/** Bottom sheet with stacked buttons. Taps don't close it, but the phone's back button does. */
export function ButtonsModal({isVisible, buttons = []}: ButtonsModalProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const [shown, hide] = useVisibility(isVisible)
  return (
    <Sheet visible={shown} color={colors.c43} insetBottom={bottom} onRequestClose={hide}>
      {buttons.map(({onPress, children, elementId = ''}, index) => {
        const isLast = index === buttons.length - 1
        const separatorStyle = isLast && index > 0 && {borderTopWidth: 4, borderTopColor: colors.c113}
        return (
          <TouchableView
            // biome-ignore lint/suspicious/noArrayIndexKey: buttons have no identity other than their position
            key={index}
            elementId={elementId}
            onPress={() => onPress?.()}
            style={[styles.button, isLast && styles.last, separatorStyle]}
          >
            <DialogText text={children} color={colors.c40} style={styles.label} />
          </TouchableView>
        )
      })}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  button: {minHeight: 70, alignItems: 'center', justifyContent: 'center'},
  last: {minHeight: 74},
  label: {fontSize: 16, fontWeight: 'bold'},
})
