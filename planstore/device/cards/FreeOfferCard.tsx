import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {getImage} from '../../core/images/getImage'

interface FreeOfferCardProps {
  /** Whether the plan includes descriptive alerts. */
  hasDescriptiveAlerts: boolean
  onPress(): void
}

/** Card that offers a free plan for the camera. */
export function FreeOfferCard({hasDescriptiveAlerts, onPress}: FreeOfferCardProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.card, {backgroundColor: colors.c43}]}>
      <FastImage
        source={getImage(hasDescriptiveAlerts ? 'ai_freeStrategy' : 'con_freetrialplan')}
        resizeMode="contain"
        style={styles.image}
      />
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText size={16} color={colors.c40} style={styles.name}>
            {t('page.title.freeStrategy')}
          </AppText>
          {hasDescriptiveAlerts && <FastImage source={getImage('ai_sign')} resizeMode="contain" style={styles.mark} />}
        </View>
        {hasDescriptiveAlerts && (
          <AppText size={12} color={colors.c41}>
            {t('service_pro_plan_free_trial_banner_subtitle')}
          </AppText>
        )}
      </View>
      <View style={styles.action}>
        <ThemedButton
          type={hasDescriptiveAlerts ? 'primary' : 'ghost'}
          size="small"
          hitSlop={{top: 13, bottom: 13}}
          elementId="vipStrategyServiceDetail_skipfreePackge_85e4d5"
          onPress={onPress}
        >
          {t('button.enabel')}
        </ThemedButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 23,
    borderRadius: 10,
  },
  image: {width: 40, height: 40},
  texts: {flex: 1, gap: 4},
  title: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
  name: {fontWeight: 'bold'},
  mark: {width: 20, height: 14},
  action: {minWidth: 90, maxWidth: '45%'},
})
