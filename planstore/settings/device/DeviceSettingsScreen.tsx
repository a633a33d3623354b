import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {ListSpinner} from '../../common/look/ListSpinner'
import {PageFrame} from '../../common/look/PageFrame'
import {TrackedScrollView} from '../../common/look/TrackedScrollView'
import {NoNetwork} from '../../common/NoNetwork'
import {deviceKey} from '../../core/cameraKeys'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {Routes} from '../../core/routes'
import type {DeviceRef} from '../../core/types'
import {useScreenParams} from '../../core/useScreenParams'
import {SettingRowView} from './SettingRowView'
import {useDeviceSettings} from './useDeviceSettings'

/** Screen with the settings of a camera's cloud services. */
export function DeviceSettingsScreen() {
  const params = useScreenParams<'vipStrategySetting'>()
  const camera = toDeviceRef(params)
  return <DeviceSettingsView key={deviceKey(camera)} camera={camera} params={params} />
}

function DeviceSettingsView({camera, params}: {camera: DeviceRef; params: Routes['vipStrategySetting']}) {
  const {colors} = usePluginTheme()
  const settings = useDeviceSettings(camera, params)
  const {data: switches, status} = settings.loaded
  return (
    <PageFrame background={colors.c43} header={<Header />} scroll={false}>
      <TrackedScrollView contentContainerStyle={styles.content}>
        <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
          {t('button.setting')}
        </AppText>
        {settings.rows.map(row => (
          <View key={row.kind}>
            <SettingRowView
              row={row}
              camera={camera}
              settings={settings}
              hasOtherStrategyDev={params.hasOtherStrategyDev}
            />
          </View>
        ))}
        {!switches && status === 'loading' && <ListSpinner />}
        {!switches && status === 'failed' && <NoNetwork onRefresh={() => void settings.reload()} />}
      </TrackedScrollView>
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  content: {paddingBottom: 40},
  title: {marginHorizontal: 20, marginVertical: 12, fontWeight: 'bold'},
})
