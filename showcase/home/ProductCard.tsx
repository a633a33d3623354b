import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {scaleElementSize} from '@app/runtime/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {textStart} from '@app/ui/textStart'
import type {ReactNode} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {OpenIcon} from '../common/icons'
import {LogoPicture} from '../common/LogoPicture'
import {mediaHeight} from '../common/mediaHeight'
import {hasFilm} from '../core/hasFilm'
import type {ProductItem} from '../core/types'
import {CardFilm} from './CardFilm'
import {resumePosition} from './resumePosition'
import {useStage} from './StageContext'
import {useCardFilm} from './useCardFilm'
import type {OpenProduct} from './useOpenProduct'

export interface ProductCardProps {
  product: ProductItem
  /** Its film is taken down: the card is about to go. */
  isReleased: boolean
  onOpen: OpenProduct
}

/** A product of the catalogue: with its film, or with a picture. */
export const ProductCard = ({isReleased, ...props}: ProductCardProps) =>
  hasFilm(props.product) && !isReleased ? <FilmCard {...props} /> : <PictureCard {...props} />

type CardProps = Omit<ProductCardProps, 'isReleased'>

const OPEN_ID = 'm_orvelHome_product_bVNyE'

function FilmCard({product, onOpen}: CardProps) {
  const film = useCardFilm(product.id)
  const stage = useStage()
  const {player} = film
  return (
    <CardFrame onLayout={({top, height}) => stage.measuredCard({id: product.id, top, height})}>
      <CardFilm product={product} film={film} style={useMediaSize(product)} />
      <TouchableView
        elementId={OPEN_ID}
        activeOpacity={1}
        onPress={() => onOpen(product, {position: resumePosition(player), isMuted: player.muted})}
      >
        <CardTexts product={product} />
      </TouchableView>
    </CardFrame>
  )
}

function PictureCard({product, onOpen}: CardProps) {
  const size = useMediaSize(product)
  return (
    <CardFrame>
      <TouchableView elementId={OPEN_ID} activeOpacity={1} onPress={() => onOpen(product)}>
        {(product.image || product.videoUrl) !== '' && <LogoPicture uri={product.image} style={size} />}
        <CardTexts product={product} />
      </TouchableView>
    </CardFrame>
  )
}

function useMediaSize(product: ProductItem) {
  const width = useWindowDimensions().width - 24
  return {width, height: mediaHeight(width, product)}
}

interface CardFrameProps {
  onLayout?(place: {top: number; height: number}): void
  children: ReactNode
}

function CardFrame({onLayout, children}: CardFrameProps) {
  const {colors} = usePluginTheme()
  return (
    <View
      onLayout={({nativeEvent: {layout}}) => onLayout?.({top: layout.y, height: layout.height})}
      style={[styles.card, {backgroundColor: colors.c54a}]}
    >
      {children}
    </View>
  )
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
