import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {type LayoutRectangle, type StyleProp, View, type ViewStyle} from 'react-native'

export interface CardPlaceProps {
  isChosen?: boolean
  onChosenAt?: ((place: LayoutRectangle) => void) | undefined
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** Reports the layout of the selected card whenever another card is selected or the layout changes. */
export function CardPlace({isChosen = true, onChosenAt, style, children}: CardPlaceProps) {
  const [place, setPlace] = useState<LayoutRectangle>()
  const tell = useEffectEvent((place: LayoutRectangle) => onChosenAt?.(place))
  useEffect(() => {
    if (isChosen && place) tell(place)
  }, [isChosen, place])
  return (
    <View onLayout={({nativeEvent}) => setPlace(nativeEvent.layout)} style={style}>
      {children}
    </View>
  )
}
