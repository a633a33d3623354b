import {Picture} from '@app/ui/Picture'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {type GoodsPicture, goodsPicture} from '../../core/goods/goodsPicture'

interface PagePictureProps {
  /** URL of an image chosen by the server, shown in its own aspect ratio. */
  address: string
  /** Default image of the grade, shown if `address` is empty. */
  name: GoodsPicture | undefined
}

/** Background image behind the header and the top of the screen. */
export function PagePicture({address, name}: PagePictureProps) {
  const {width} = useWindowDimensions()
  if (address)
    return <Picture source={{uri: address}} autoHeight="onChange" resizeMode="cover" style={[styles.place, {width}]} />
  if (!name) return null
  return (
    <Picture
      source={goodsPicture(name)}
      resizeMode="cover"
      style={[styles.place, {width, height: (width * 200) / 375}]}
    />
  )
}

const styles = StyleSheet.create({place: {position: 'absolute', top: 0, start: 0}})
