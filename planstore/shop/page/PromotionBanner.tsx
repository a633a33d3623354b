import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {ImageBackground} from '@app/services/ui/ImageBackground'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {resourcePrefix} from '../../core/goods/serviceConfig'
import type {PromotionResource} from '../../core/models/app'
import {promotionResource} from '../../core/resources'
import type {ChargeType} from '../../core/types'

interface PromotionBannerProps {
  chargeType: ChargeType
  promotionResources: PromotionResource[]
}

/** Banner of the current promotion. Hidden if the promotion has no background image. */
export function PromotionBanner({chargeType, promotionResources}: PromotionBannerProps) {
  const {colors, isRTL} = usePluginTheme()
  const findResource = (name: 'bannerBg' | 'bannerIcon' | 'bannerTitle') =>
    promotionResource(promotionResources, resourcePrefix(chargeType, name))
  const background = findResource('bannerBg')?.url
  const icon = findResource('bannerIcon')?.url
  const title = findResource('bannerTitle')
  if (!background) return null
  return (
    <ImageBackground
      source={{uri: background}}
      resizeMode="stretch"
      style={styles.strip}
      imageStyle={[styles.image, isRTL && styles.mirrored]}
    >
      {Boolean(icon) && <AppImage source={{uri: String(icon)}} resizeMode="stretch" style={styles.icon} />}
      <AppText size={16} numberOfLines={2} color={String(title?.color || colors.c43)} style={styles.title}>
        {String(title?.content ?? '')}
      </AppText>
    </ImageBackground>
  )
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 40,
    marginHorizontal: 7,
    marginVertical: 8,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  image: {borderRadius: 8},
  mirrored: {transform: [{scaleX: -1}]},
  icon: {width: 44, height: 18},
  title: {flexShrink: 1, fontWeight: 'bold'},
})
