import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native'
import {getImage} from '../../core/images/getImage'

/** Sheet that explains the benefits of body-shape detection. */
export function ShapeDetectionInfoSheet({visible, onClose}: {visible: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const {height} = useWindowDimensions()
  return (
    <Popup maskClosable visible={visible} title={t('body_recognition_switch_name')} onClose={onClose}>
      <ScrollView style={{maxHeight: height * 0.6}} contentContainerStyle={styles.content}>
        <AppText size={14} color={colors.c40} style={styles.text}>
          {t('service_body_detection_benefit_explain_popup_txt')}
        </AppText>
        <AppText size={12} color={colors.c41} style={styles.text}>
          {t('service_body_detection_benefit_explain_popup_tip')}
        </AppText>
        <FastImage source={getImage('shapeDetectionIntroduce_setting')} style={styles.image} />
      </ScrollView>
    </Popup>
  )
}

const styles = StyleSheet.create({
  content: {gap: 10, paddingBottom: 20},
  text: {lineHeight: 20},
  image: {width: '100%', aspectRatio: 320 / 220},
})
