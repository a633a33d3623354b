import {Button, Text} from '@app/kits/scene/appKit'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {getVelariImageUri} from '../../core/images'

/** Placeholder for an automation without status conditions. */
export function EmptyScopeView({onAdd}: {onAdd(): void}) {
  const {colors} = usePluginTheme()
  return (
    <EmptyView
      emptyImage={getVelariImageUri('common_pic_smart')}
      content={t('smart_scenes_custom_settings_no_scope')}
      style={styles.fill}
    >
      <Text size={13} color={colors.c41} style={styles.tip}>
        {t('smart_scenes_custom_settings_no_scope_tips')}
      </Text>
      <Button onPress={onAdd} style={styles.button} textStyle={styles.label}>
        {t('scan_add')}
      </Button>
    </EmptyView>
  )
}

const styles = StyleSheet.create({
  fill: {flexGrow: 1},
  tip: {marginTop: 8, marginHorizontal: 25, lineHeight: 20, textAlign: 'center'},
  button: {height: 45, minWidth: 200, marginTop: 32, paddingHorizontal: 24, borderRadius: 22.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
