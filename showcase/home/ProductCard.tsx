import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {textStart} from '@app/ui/textStart'
import {useEffect, useId} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {OpenIcon} from '../common/icons'
import {LogoPicture} from '../common/LogoPicture'
import {mediaHeight} from '../common/mediaHeight'
import {hasFilm} from '../core/hasFilm'
import type {ProductItem} from '../core/types'
import {CardFilm} from './CardFilm'
import type {Role} from './createStage'
import {resumePosition} from './resumePosition'
import {useRole, useStage} from './StageContext'
import {useCardFilm} from './useCardFilm'
import type {OpenProduct} from './useOpenProduct'

export interface ProductCardProps {
  product: ProductItem
  /** Whether the video is unmounted, because the card is about to be removed. */
  isReleased: boolean
  onOpen: OpenProduct
}

/** Card of a product, with a video or an image. */
export function ProductCard({product, isReleased, onOpen}: ProductCardProps) {
  const {colors} = usePluginTheme()
  const stage = useStage()
  const name = useId()
  const role = useRole(name)
  useEffect(() => () => stage.left(name), [stage, name])
  const Face = hasFilm(product) && !isReleased ? FilmFace : PictureFace
  return (
    <View
      onLayout={({nativeEvent: {layout}}) => stage.measuredCard({name, top: layout.y, height: layout.height})}
      style={[styles.card, {backgroundColor: colors.c54a}]}
    >
      <Face card={name} role={role} product={product} onOpen={onOpen} />
    </View>
  )
}

interface FaceProps extends Pick<ProductCardProps, 'product' | 'onOpen'> {
  card: string
  role: Role
}

const OPEN_ID = 'm_orvelHome_product_bVNyE'

function FilmFace({card, role, product, onOpen}: FaceProps) {
  const film = useCardFilm(card, role, product.id)
  const {player} = film
  return (
    <>
      <CardFilm product={product} film={film} role={role} style={useMediaSize(product)} />
      <TouchableView
        elementId={OPEN_ID}
        activeOpacity={1}
        onPress={() => onOpen(product, {position: resumePosition(player), isMuted: player.muted})}
      >
        <CardTexts product={product} />
      </TouchableView>
    </>
  )
}

function PictureFace({role, product, onOpen}: FaceProps) {
  const size = useMediaSize(product)
  return (
    <TouchableView elementId={OPEN_ID} activeOpacity={1} onPress={() => onOpen(product)}>
      {(product.image || product.videoUrl) !== '' && (
        <LogoPicture uri={role === 'far' ? '' : product.image} style={size} />
      )}
      <CardTexts product={product} />
    </TouchableView>
  )
}

function useMediaSize(product: ProductItem) {
  const width = useWindowDimensions().width - 24
  return {width, height: mediaHeight(width, product)}
}

function CardTexts({product: {mainTitle, subTitle}}: {product: ProductItem}) {
  const {colors, isRTL} = usePluginTheme()
  const textAlign = textStart(isRTL)
  return (
    <View style={[styles.texts, {padding: scaleElementSize(16)}]}>
      <View style={styles.titles}>
        <Text
          size={scaleElementSize(16)}
          color={colors.c40}
          numberOfLines={2}
          style={[styles.title, {textAlign, lineHeight: scaleElementSize(22)}]}
        >
          {mainTitle}
        </Text>
        {subTitle !== '' && (
          <Text
            size={scaleElementSize(13)}
            color={colors.c41}
            numberOfLines={3}
            style={{textAlign, lineHeight: scaleElementSize(18)}}
          >
            {subTitle}
          </Text>
        )}
      </View>
      <View style={isRTL && styles.mirrored}>
        <OpenIcon size={scaleElementSize(24)} color={colors.c41} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {marginBottom: 10, borderRadius: 15, overflow: 'hidden'},
  texts: {flexDirection: 'row', alignItems: 'center', gap: 12},
  titles: {flex: 1, gap: 4},
  title: {fontWeight: 'bold'},
  mirrored: {transform: [{scaleX: -1}]},
})
