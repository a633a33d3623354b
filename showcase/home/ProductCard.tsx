import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useEffect, useId} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {getMediaHeight} from '../common/getMediaHeight'
import {OpenIcon} from '../common/icons'
import {RemoteImage} from '../common/RemoteImage'
import {hasVideo} from '../core/hasVideo'
import type {ProductItem} from '../core/types'
import {CardVideo} from './CardVideo'
import type {CardRole} from './createVideoCoordinator'
import {getResumePosition} from './getResumePosition'
import {useCardVideo} from './useCardVideo'
import type {OpenProduct} from './useOpenProduct'
import {useCardRole, useVideoCoordinator} from './VideoCoordinatorContext'

export interface ProductCardProps {
  product: ProductItem
  /** Whether to unmount the video, as the card is about to be removed. */
  isVideoUnmounted: boolean
  onOpen: OpenProduct
}

/** Space between a card and each side of the screen. */
export const CARD_MARGIN = 12

/** Card of a product, with a video or an image. */
export function ProductCard({product, isVideoUnmounted, onOpen}: ProductCardProps) {
  const {colors} = usePluginTheme()
  const coordinator = useVideoCoordinator()
  const cardName = useId()
  const role = useCardRole(cardName)
  useEffect(() => () => coordinator.removeCard(cardName), [coordinator, cardName])
  const CardContent = hasVideo(product) && !isVideoUnmounted ? VideoContent : ImageContent
  return (
    <View
      onLayout={({nativeEvent: {layout}}) =>
        coordinator.updateCard({name: cardName, top: layout.y, height: layout.height})
      }
      style={[styles.card, {backgroundColor: colors.c54a}]}
    >
      <CardContent cardName={cardName} role={role} product={product} onOpen={onOpen} />
    </View>
  )
}

interface CardContentProps extends Pick<ProductCardProps, 'product' | 'onOpen'> {
  cardName: string
  role: CardRole
}

const OPEN_ID = 'm_orvelHome_product_bVNyE'

function VideoContent({cardName, role, product, onOpen}: CardContentProps) {
  const controller = useCardVideo({cardName, role, productId: product.id})
  const {player} = controller
  const size = useMediaSize(product)
  return (
    <>
      <CardVideo product={product} controller={controller} role={role} style={size} />
      <TouchableView
        elementId={OPEN_ID}
        activeOpacity={1}
        onPress={() => onOpen(product, {position: getResumePosition(player), isMuted: player.muted})}
      >
        <CardTexts product={product} />
      </TouchableView>
    </>
  )
}

function ImageContent({role, product, onOpen}: CardContentProps) {
  const size = useMediaSize(product)
  const hasMedia = product.image !== '' || product.videoUrl !== ''
  return (
    <TouchableView elementId={OPEN_ID} activeOpacity={1} onPress={() => onOpen(product)}>
      {hasMedia && <RemoteImage uri={role === 'far' ? '' : product.image} style={size} />}
      <CardTexts product={product} />
    </TouchableView>
  )
}

function useMediaSize(product: ProductItem) {
  const width = useWindowDimensions().width - 2 * CARD_MARGIN
  return {width, height: getMediaHeight(width, product)}
}

function CardTexts({product: {mainTitle, subTitle}}: {product: ProductItem}) {
  const {colors, isRTL} = usePluginTheme()
  return (
    <View style={[styles.texts, {padding: scaleElementSize(16)}]}>
      <View style={styles.titles}>
        <Text
          size={scaleElementSize(16)}
          color={colors.c40}
          numberOfLines={2}
          style={[styles.title, {lineHeight: scaleElementSize(22)}]}
        >
          {mainTitle}
        </Text>
        {subTitle !== '' && (
          <Text
            size={scaleElementSize(13)}
            color={colors.c41}
            numberOfLines={3}
            style={{lineHeight: scaleElementSize(18)}}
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
