import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {RefreshControl, StyleSheet} from 'react-native'
import {TitledList} from '../common/page/TitledPage'
import {tintColor} from '../common/scene/tintColor'
import {getVelariImageUri} from '../core/images'
import type {SceneScreenProps} from '../core/routes'
import {readScreenFamily} from '../core/screenFamily'
import {ArmedDeviceStatusRow} from './ArmedDeviceStatusRow'
import {getArmedDeviceKey} from './armedDevices'
import {DeviceStateHelpButton} from './DeviceStateHelpButton'
import {useDeviceStates} from './useDeviceStates'
import {useModeNames} from './useModeNames'

/** Screen for arming and disarming individual devices of the home mode. */
export function ArmedDeviceStatus({route}: SceneScreenProps<'ArmedDeviceStatus'>) {
  const [{familyId}] = useState(readScreenFamily)
  const names = useModeNames(route.params)
  const {devices, status, reload, toggle} = useDeviceStates(familyId)
  const [isPulled, setPulled] = useState(false)
  const refresh = async () => {
    setPulled(true)
    await reload()
    setPulled(false)
  }
  return (
    <TitledList
      title={t('smart_modes_device_status')}
      tip={t('smart_device_statues_details_switch_mode_tips')}
      loading={status === 'loading' && devices.length === 0 && !isPulled}
      headerProps={{bgColor: 'transparent', right: <DeviceStateHelpButton />}}
      refreshControl={
        <RefreshControl refreshing={isPulled} colors={[tintColor]} tintColor={tintColor} onRefresh={refresh} />
      }
      data={devices}
      keyExtractor={getArmedDeviceKey}
      renderItem={({item}) => <ArmedDeviceStatusRow device={item} names={names} onToggle={toggle} />}
      refreshing={status === 'loading'}
      error={status === 'failed'}
      errorView={
        <NetworkErrorView
          elementId="recommend_deviceArmed_networkRefresh_x93m5j"
          onRefresh={reload}
          style={styles.fill}
        />
      }
      emptyView={
        <EmptyView
          emptyImage={getVelariImageUri('emptyDevice')}
          content={t('smart_scene_no_applicable_device_yet')}
          style={styles.fill}
        />
      }
    />
  )
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
