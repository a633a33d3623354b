import {Picture} from '@app/ui/Picture'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {type GoodsPicture, goodsPicture} from '../../core/goods/goodsPicture'

interface PagePictureProps {
  /** Of a picture that the server chose; it keeps its proportions. */
  address: string
  /** The grade's own, which stands in its place. */
  name: GoodsPicture | undefined
}

/** Behind the top of the page and its header. */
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
