import {Text} from '@app/kits/showcase/Text'
import {TouchableView} from '@app/kits/showcase/TouchableView'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {BrandName} from '../common/BrandName'
import {getMediaHeight} from '../common/getMediaHeight'
import {RemoteImage} from '../common/RemoteImage'
import type {ProductItem} from '../core/types'
import {BuildStampOverlay} from './BuildStampOverlay'
import {splitIntoColumns} from './splitIntoColumns'

export interface RecommendationsProps {
  products: ProductItem[]
  /** Whether more recommendations are being fetched. */
  isLoading: boolean
  isAtEnd: boolean
  onOpen(product: ProductItem): void
}

/** Recommended products in two columns. */
export function Recommendations({products, isLoading, isAtEnd, onOpen}: RecommendationsProps) {
  const {colors} = usePluginTheme()
  const window = useWindowDimensions()
  const margin = scaleElementSize(12.5)
  const gap = scaleElementSize(8)
  const width = (window.width - 2 * margin - gap) / 2
  return (
    <View style={{paddingHorizontal: margin}}>
      <Text role="heading" size={20} color={colors.c40} style={styles.heading}>
        {t('common_recommend')}
      </Text>
      <View style={[styles.columns, {gap}]}>
        {splitIntoColumns(products, width).map((column, side) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the two columns never change places
          <View key={side} style={{width, gap}}>
            {column.map((product, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: IDs aren't unique, as a product may be recommended twice
              <ProductTile key={index} product={product} width={width} onPress={() => onOpen(product)} />
            ))}
          </View>
        ))}
      </View>
      <View style={styles.end}>
        {isLoading && <Spinner size={20} color={colors.c10} />}
        {isAtEnd && (
          <>
            <BrandName />
            <BuildStampOverlay />
          </>
        )}
      </View>
    </View>
  )
}

interface ProductTileProps {
  product: ProductItem
  width: number
  onPress(): void
}

function ProductTile({product, width, onPress}: ProductTileProps) {
  const {colors} = usePluginTheme()
  return (
    <TouchableView onPress={onPress} style={[styles.tile, {backgroundColor: colors.c54a}]}>
      <RemoteImage uri={product.image} style={{width, height: getMediaHeight(width, product)}} />
      <Text size={14} color={colors.c40} numberOfLines={2} style={styles.title}>
        {product.mainTitle}
      </Text>
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  heading: {marginTop: 28, marginBottom: 14, fontWeight: 'bold'},
  columns: {flexDirection: 'row'},
  tile: {borderRadius: 12, overflow: 'hidden'},
  title: {margin: 10, lineHeight: 20, fontWeight: '500'},
  // Keeps the end of the list clear of the floating buttons.
  end: {minHeight: 150, alignItems: 'center', paddingTop: 24},
})
