import {AppImage} from '@app/ui/AppImage'
import {ProportionalImage} from '@app/ui/ProportionalImage'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {type GoodsImageName, getGoodsImage} from '../../core/goods/getGoodsImage'

interface ShopBackgroundProps {
  /** URL of an image chosen by the server, shown in its own aspect ratio. Empty if there is none. */
  imageUrl?: string
  /** Image of a grade, passed instead of a URL. */
  name?: GoodsImageName | undefined
}

/** Background image behind the header and the top of the screen. */
export function ShopBackground({imageUrl, name}: ShopBackgroundProps) {
  const {width} = useWindowDimensions()
  if (imageUrl) return <ProportionalImage source={{uri: imageUrl}} resizeMode="cover" style={[styles.place, {width}]} />
  if (!name) return null
  return (
    <AppImage
      source={getGoodsImage(name)}
      resizeMode="cover"
      style={[styles.place, {width, height: (width * 200) / 375}]}
    />
  )
}

const styles = StyleSheet.create({place: {position: 'absolute', top: 0, start: 0}})
