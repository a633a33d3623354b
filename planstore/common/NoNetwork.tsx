import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {getImage} from '../core/images/getImage'
import {ThemedButton} from './look/ThemedButton'

/** Placeholder for content that could not be loaded, with a button to retry. */
export function NoNetwork({onRefresh}: {onRefresh(): void}) {
  const {colors} = usePluginTheme()
  return (
    <View style={styles.block}>
      <FastImage source={getImage('pic_nowifi')} resizeMode="contain" style={styles.image} />
      <AppText size={14} color={colors.c41} style={styles.text}>
        {t('inspection.solution.network')}
      </AppText>
      <ThemedButton width={160} elementId="vipStrategy_Introduction_refresh_0bf514" onPress={onRefresh}>
        {t('device_setting_refresh')}
      </ThemedButton>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {alignItems: 'center', gap: 16, padding: 24},
  image: {width: 160, height: 120},
  text: {textAlign: 'center'},
})
