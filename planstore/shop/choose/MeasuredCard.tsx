import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {type LayoutRectangle, type StyleProp, View, type ViewStyle} from 'react-native'

export interface MeasuredCardProps {
  isSelected?: boolean
  onSelectedLayout?: ((layout: LayoutRectangle) => void) | undefined
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** Card wrapper that reports its layout while the card is selected. */
export function MeasuredCard({isSelected = true, onSelectedLayout, style, children}: MeasuredCardProps) {
  const [layout, setLayout] = useState<LayoutRectangle>()
  const reportLayout = useEffectEvent((layout: LayoutRectangle) => onSelectedLayout?.(layout))
  useEffect(() => {
    if (isSelected && layout) reportLayout(layout)
  }, [isSelected, layout])
  return (
    <View onLayout={({nativeEvent}) => setLayout(nativeEvent.layout)} style={style}>
      {children}
    </View>
  )
}
