import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {useEffect, useEffectEvent, useState} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native'
import {ImageSheet} from '../../common/look/ImageSheet'
import {ThemedButton} from '../../common/look/ThemedButton'
import {caches} from '../../core/caches'
import {getImage} from '../../core/images/getImage'
import {useNavigate} from '../../core/navigation'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {DeviceRef} from '../../core/types'
import {getAgentTarget} from '../rules/hostTargets'

const screen = {v_screen_name: 'vAgentSettingPopup'}

interface AiAgentSettingGuideModalProps {
  deviceInfo: DeviceRef
  canShow: boolean
  /** Called when the sheet is closed, or right away if it was shown on an earlier visit. */
  onClose(): void
}

/** Sheet that invites the user, once per camera, to set up an agent. */
export function AiAgentSettingGuideModal({deviceInfo, canShow, onClose}: AiAgentSettingGuideModalProps) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  const [hasOpened, setOpened] = useState(false)
  const {sendScreenView, sendScreenClick} = usePlanTracking()
  const go = useNavigate()

  const openOnce = useEffectEvent(() => {
    if (hasOpened) return
    const wasShownEarlier = caches.aiAgentSettingGuideModalStore.read(deviceInfo) !== undefined
    if (wasShownEarlier) {
      onClose()
      return
    }
    caches.aiAgentSettingGuideModalStore.write(deviceInfo)
    setOpened(true)
    sendScreenView(screen)
  })
  useEffect(() => {
    if (canShow) openOnce()
  }, [canShow])

  const activate = () => {
    sendScreenClick({...screen, v_element_id: 'vActivateAgent'})
    onClose()
    go(getAgentTarget(deviceInfo))
  }
  return (
    <ImageSheet
      visible={hasOpened && canShow}
      backdrop={{source: getImage('aiAgentSettingGuideModal_bg'), ratio: 110 / 350}}
      closeId="AiAgentSettingGuideModal_close_btn"
      onClose={onClose}
    >
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
        <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
          {t('service_ai_guardian_care_description_popup')}
        </AppText>
        <AppText size={14} color={colors.c40} style={styles.text}>
          {t('service_free_activation_care_strategy_intro')}
        </AppText>
        <FastImage
          source={getImage('aiAgentSettingGuideModal_introduce')}
          resizeMode="contain"
          // Keeps the image from filling the sheet on wide screens.
          style={[styles.introduction, {maxHeight: height * 0.35}]}
        />
        <AppText size={12} color={colors.c41} style={styles.text}>
          {t('service_agent_activation_setting_reminder')}
        </AppText>
      </ScrollView>
      <ThemedButton elementId="AiAgentSettingGuideModal_activate_btn" onPress={activate}>
        {t('service_activation_agent_action_button')}
      </ThemedButton>
    </ImageSheet>
  )
}

const styles = StyleSheet.create({
  scroll: {flexShrink: 1, flexGrow: 0, marginBottom: 15},
  title: {maxWidth: '65%', fontWeight: '700'},
  text: {marginTop: 12},
  introduction: {width: '100%', aspectRatio: 320 / 220, marginTop: 12},
})
