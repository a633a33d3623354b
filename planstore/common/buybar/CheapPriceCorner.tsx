import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet} from 'react-native'
import {useApp} from '../../core/appModel'
import {getImage} from '../../core/images/getImage'
import {getPromotionColor, promotionResource} from '../../core/resources'

interface CheapPriceCornerProps {
  /** Formatted price, shown as "Starting at …". */
  cheapPrice?: string
  /** Text that replaces the default one, including the price. */
  cheapContent?: string
}

/** Badge with the lowest price, at the upper corner of a buy button. It takes the colors of a running promotion. */
export function CheapPriceCorner({cheapPrice, cheapContent}: CheapPriceCornerProps) {
  const {colors, isRTL} = usePluginTheme()
  const {promotionFlag, promotionResources} = useApp(app => app)
  const startColor = getPromotionColor(promotionResources, 'vas_vip_cheap_corner_bgA_')
  const endColor = getPromotionColor(promotionResources, 'vas_vip_cheap_corner_bgB_')
  const iconUrl = promotionResource(promotionResources, 'vas_vip_cheap_corner_icon_')?.url
  let badgeColors = promotionFlag ? [colors.c40, colors.c214] : [colors.c30, '#FF7863']
  if (startColor && endColor) badgeColors = [startColor, endColor]
  return (
    <Gradient colors={badgeColors} angle={90} style={[styles.corner, !isRTL && styles.pointed]}>
      {promotionFlag && (
        <FastImage
          source={iconUrl ? {uri: iconUrl} : getImage('label_sale')}
          resizeMode="stretch"
          style={styles.icon}
        />
      )}
      <AppText size={11} color={colors.c43}>
        {cheapContent ?? t('good.startAt', {price: cheapPrice, interpolation: {escapeValue: false}})}
      </AppText>
    </Gradient>
  )
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    // Anchored at its bottom edge, so that a second line grows upward and doesn't cover the button's label.
    bottom: '100%',
    marginBottom: -7,
    right: 15,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 15,
  },
  pointed: {borderBottomLeftRadius: 3},
  icon: {width: 30, height: 12},
})
