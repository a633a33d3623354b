import {Image, TouchableView} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {t} from '@app/runtime/i18n/t'
import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {StyleSheet, View} from 'react-native'
import {getRemoteSourceUri} from '../../../core/getRemoteSourceUri'
import {CardText} from '../../common/CardText'
import type {Goods} from '../../conversation/entries'
import type {ItemProps} from './itemProps'
import {MoreButton} from './MoreButton'
import {trackAndOpenLink} from './trackAndOpenLink'

const MAX_ROWS = 3

/** Products that the agent suggests buying. */
export function GoodsResultList({item: {goods, moreUrl}, answer: {queryId}, newest}: ItemProps<'goods'>) {
  const {colors} = useTheme()
  const fallbackImage = getRemoteSourceUri('mobile_common_defaultpic')
  return (
    <View style={styles.list}>
      {goods.slice(0, MAX_ROWS).map((entry, at) => (
        <TouchableView
          key={String(at)}
          disabled={!newest}
          onPress={() => trackAndOpenLink(entry.link, queryId)}
          elementId="ZUZedoz_pressGoods_dgjk9912"
          style={[styles.row, {backgroundColor: colors.c54}, !newest && styles.faded]}
        >
          <Image
            source={entry.image ? {uri: entry.image} : fallbackImage}
            fallback={fallbackImage}
            size={scaleElementSize(72)}
            style={styles.image}
          />
          <View style={styles.text}>
            <CardText bold numberOfLines={2}>
              {entry.name}
            </CardText>
            <CardText color={colors.c10}>{formatPrice(entry)}</CardText>
          </View>
        </TouchableView>
      ))}
      {goods.length > MAX_ROWS && moreUrl ? (
        <MoreButton
          text={t('agent_welcome_page_search_product_more_button')}
          disabled={!newest}
          onPress={() => trackAndOpenLink(moreUrl, queryId)}
          elementId="ZUZedoz_moreGoods_45fg12as"
        />
      ) : null}
    </View>
  )
}

const formatPrice = ({fromPrice, price = ''}: Goods) =>
  fromPrice ? t('points_price_starting_from_with_placeholder_text', {param0: fromPrice}) : `¥${price}`

const styles = StyleSheet.create({
  list: {gap: 8},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, padding: 8, borderRadius: 12},
  faded: {opacity: 0.3},
  image: {borderRadius: 8},
  text: {flex: 1, gap: 6},
})
