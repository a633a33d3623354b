import {t} from '@app/runtime/i18n/t'
import {PerformanceMeasureView} from '@app/runtime/perf/PerformanceMeasureView'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'

/** Stands at a route whose screen is still to come. */
export function PlainScreen({route}: {route: {name: string}}) {
  const {colors} = usePluginTheme()
  return (
    <PerformanceMeasureView screenName={route.name} interactive>
      <View style={[styles.page, {backgroundColor: colors.c54}]}>
        <AppText size={20} color={colors.c40} role="heading">
          {route.name}
        </AppText>
        <AppText size={16} color={colors.c41}>
          {t('smart_scene')}
        </AppText>
      </View>
    </PerformanceMeasureView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12},
})
