import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {moveFocus} from '@app/ui/moveFocus'
import {type ReactNode, useEffect, useRef} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'

interface PopupAreaProps {
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** Container for a popup over a host page. Acts as a dialog and moves screen reader focus there from the page below. */
export function PopupArea({style, children}: PopupAreaProps) {
  const {isRTL} = usePluginTheme()
  const area = useRef<View>(null)
  useEffect(() => {
    if (area.current) moveFocus(area.current)
  }, [])
  return (
    <View ref={area} role="dialog" aria-modal collapsable={false} style={{flex: 1}}>
      <DirectedView rtl={isRTL} style={style}>
        {children}
      </DirectedView>
    </View>
  )
}
