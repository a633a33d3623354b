import {Pager} from '@app/ui/Pager'
import type {ReactNode} from 'react'
import {type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {LCarouselPagination} from './LCarouselPagination'
import {LImage} from './LImage'

export interface DialogImagesProps {
  /** Image URLs for a carousel, or an element. */
  images: readonly string[] | ReactNode
  width: number
  dotColor: string
  autoplayMs?: number | undefined
  imageStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
}

/** Images at the top of a dialog or an information sheet. */
export function DialogImages({images, width, dotColor, autoplayMs, imageStyle, style}: DialogImagesProps) {
  if (!Array.isArray(images)) return <View style={[styles.element, style]}>{images}</View>
  return (
    <View style={style}>
      <Pager
        data={images as readonly string[]}
        width={width}
        autoplayMs={autoplayMs}
        renderItem={uri => <LImage source={{uri}} autoHeight style={[{width}, imageStyle]} />}
        renderDots={(index, count) => (
          <LCarouselPagination dotsLength={count} activeDotIndex={index} color={dotColor} />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  element: {alignItems: 'center'},
})
