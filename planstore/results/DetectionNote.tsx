import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {useNavigate} from '../core/navigation'

/** Tells the user that the new plan has turned on AI detection, with a link to the details. */
export function DetectionNote() {
  const {c10, c41} = usePluginTheme().colors
  const go = useNavigate()
  return (
    <View style={styles.note}>
      <AppText size={12} color={c41} style={styles.text}>
        {t('result.AIdetection')}
      </AppText>
      <TouchableView
        hitSlop={13}
        elementId="vipStrategyResult_AItips_4f58a7"
        onPress={() => go({route: 'SwitchDetail'})}
      >
        <AppText size={12} color={c10} style={[styles.text, styles.link]}>
          {t('result.AIdetection.more')}
        </AppText>
      </TouchableView>
    </View>
  )
}

const styles = StyleSheet.create({
  note: {alignItems: 'flex-start', gap: 4},
  text: {lineHeight: 18},
  link: {textDecorationLine: 'underline'},
})
