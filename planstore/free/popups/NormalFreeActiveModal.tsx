import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {KitIcon} from '@app/services/ui/icons/KitIcon'
import {Modal} from '@app/services/ui/Modal'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ThemedButton} from '../../common/look/ThemedButton'
import {picture} from '../../core/pictures/pictures'

interface NormalFreeActiveModalProps {
  visible: boolean
  freeDays: number
  onClose(): void
  onActivate(): void
  onSkip(): void
}

/** Offers the plain free plan to whoever wants none that renews. Its owner hides it. */
export function NormalFreeActiveModal({visible, freeDays, onClose, onActivate, onSkip}: NormalFreeActiveModalProps) {
  const {colors, isRTL} = usePluginTheme()
  const {c40, c41} = colors
  return (
    <Modal visible={visible} popup maskClosable onClose={onClose} style={styles.sheet}>
      <FastImage
        source={picture('freeStrategy_skip_bg')}
        resizeMode="stretch"
        style={[styles.top, isRTL && styles.mirrored]}
      />
      <TouchableView
        elementId="vipStrategyFreeStrategy_normalModalclose_8022c8"
        aria-label={t('services:common_close')}
        hitSlop={8}
        onPress={onClose}
        style={styles.close}
      >
        <KitIcon name="common_icon_popup_close" size={30} color={c40} />
      </TouchableView>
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
    </Modal>
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 12.5, marginBottom: 25, paddingTop: 0},
  // The body's padding lies around everything else.
  top: {position: 'absolute', top: 0, left: -20, right: -20, height: 190},
  mirrored: {transform: [{scaleX: -1}]},
  close: {alignSelf: 'flex-end', marginTop: 12},
  texts: {minHeight: 130, gap: 16, paddingVertical: 12},
  title: {fontWeight: 'bold'},
  text: {fontWeight: '500', lineHeight: 23},
})
