import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ImageSheet} from '../../common/look/ImageSheet'
import {ThemedButton} from '../../common/look/ThemedButton'
import {getImage} from '../../core/images/getImage'

interface NormalFreeActiveModalProps {
  visible: boolean
  freeDays: number
  onClose(): void
  onActivate(): void
  onSkip(): void
}

/** Controlled popup that offers the non-renewing free plan to users who skip the other offers. */
export function NormalFreeActiveModal({visible, freeDays, onClose, onActivate, onSkip}: NormalFreeActiveModalProps) {
  const {c40, c41} = usePluginTheme().colors
  return (
    <ImageSheet
      visible={visible}
      maskClosable
      backdrop={{source: getImage('freeStrategy_skip_bg'), ratio: 190 / 350}}
      closeId="vipStrategyFreeStrategy_normalModalclose_8022c8"
      onClose={onClose}
    >
      <View style={styles.texts}>
        <AppText role="heading" size={23} color={c40} style={styles.title}>
          {t('service_free_trial_acquire_surprise')}
        </AppText>
        <AppText size={16} color={c40} style={styles.text}>
          {t('service_free_trial_acquire_skip_popup', {param0: freeDays})}
        </AppText>
      </View>
      <ThemedButton elementId="vipStrategyFreeStraytegy_normalActivate_1378e5" onPress={onActivate}>
        {t('service.action.activate')}
      </ThemedButton>
      <ThemedButton
        type="transparent"
        elementId="vipStrategyFreeStraytegy_normalGiveup_1378o5"
        customButtonTextStyle={{color: c41, fontWeight: '500'}}
        onPress={onSkip}
      >
        {t('user_register_abandon')}
      </ThemedButton>
    </ImageSheet>
  )
}

const styles = StyleSheet.create({
  texts: {minHeight: 150, gap: 16},
  title: {fontWeight: 'bold'},
  text: {fontWeight: '500', lineHeight: 23},
})
