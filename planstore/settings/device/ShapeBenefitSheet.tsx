import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, useWindowDimensions} from 'react-native'
import {picture} from '../../core/pictures/pictures'

/** What body-shape detection is good for. */
export function ShapeBenefitSheet({visible, onClose}: {visible: boolean; onClose(): void}) {
  const {colors} = usePluginTheme()
  const {width, height} = useWindowDimensions()
  const side = (width * 320) / 375
  return (
    <Popup maskClosable visible={visible} title={t('body_recognition_switch_name')} onClose={onClose}>
      <ScrollView style={{maxHeight: height * 0.6}} contentContainerStyle={styles.content}>
        <AppText size={14} color={colors.c40} style={styles.text}>
          {t('service_body_detection_benefit_explain_popup_txt')}
        </AppText>
        <AppText size={12} color={colors.c41} style={styles.text}>
          {t('service_body_detection_benefit_explain_popup_tip')}
        </AppText>
        <FastImage
          source={picture('shapeDetectionIntroduce_setting')}
          style={{width: side, height: (side * 220) / 320}}
        />
      </ScrollView>
    </Popup>
  )
}

const styles = StyleSheet.create({
  content: {alignItems: 'center', gap: 10, paddingBottom: 20},
  text: {alignSelf: 'stretch', lineHeight: 20},
})
