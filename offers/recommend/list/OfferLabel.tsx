import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet} from 'react-native'
import type {ServiceOffer} from '../../shared/parseOffer'
import {getLabelColors, getOfferColors} from '../common/offerStyles'

/** Label with a service's status, in the server's colors if it sends any. */
export function OfferLabel({offer}: {offer: ServiceOffer}) {
  const {colors} = usePluginTheme()
  if (!offer.label) return null
  // Unlike the banners, the list doesn't highlight plans with AI Insight.
  const ownColors = getLabelColors({...offer, withInsight: false}, getOfferColors(colors))
  return (
    <Gradient colors={offer.labelColors ?? ownColors} angle={90} style={styles.label}>
      <AppText size={10} color={colors.c43}>
        {offer.label}
      </AppText>
    </Gradient>
  )
}

const styles = StyleSheet.create({label: {paddingHorizontal: 6, paddingVertical: 3, borderRadius: 4}})
