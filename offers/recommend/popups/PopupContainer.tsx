import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {moveFocus} from '@app/ui/moveFocus'
import {type ReactNode, useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface PopupContainerProps {
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * Container for a popup over a host page, which it darkens. Screen readers treat it as a dialog and move their focus to
 * it when it opens.
 */
export function PopupContainer({style, children}: PopupContainerProps) {
  const {colors, isRTL} = usePluginTheme()
  const area = useRef<View>(null)
  useOnMount(() => {
    if (area.current) moveFocus(area.current)
  })
  return (
    <View ref={area} role="dialog" aria-modal collapsable={false} style={{flex: 1, backgroundColor: colors.c51}}>
      <DirectedView rtl={isRTL} style={style}>
        {children}
      </DirectedView>
    </View>
  )
}
