import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {DirectedView} from '@app/ui/DirectedView'
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {SupportDeviceRow} from '../../common/devices/SupportDeviceRow'
import {MoreRows} from '../../common/look/MoreRows'
import {NoRows} from '../../common/look/NoRows'
import {TrackedFlatList} from '../../common/look/TrackedFlatList'
import {useLeaveStore} from '../../core/go'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useSeen} from '../../core/track/useSeen'
import type {Device} from '../../core/types'
import {NoDevices} from './NoDevices'
import {useSupportDevices} from './useSupportDevices'

const renderRow = ({item}: {item: Device}) => <SupportDeviceRow device={item} direction="Vertical" />
const keyOf = ({key = '', deviceId}: Device) => key || deviceId

/** Screen with all cameras that can have a plan. */
export function AvailableDevices() {
  const {colors, isRTL} = usePluginTheme()
  const {height} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()
  const leave = useLeaveStore()
  const cameras = useSupportDevices(Math.ceil((height - 150) / 80))
  const {items, known, failed, more} = cameras
  const {seen, ended} = useLoadReport({screen: 'vAvailableDeviceList'})
  useSeen(() => seen())
  const loaded = useEffectEvent(() => ended(known))
  const hasEnded = known || failed
  useEffect(() => {
    if (hasEnded) loaded()
  }, [hasEnded])

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      <Header title={t('service_introduction_available_devices')} onBackPress={() => void leave()} />
      <TrackedFlatList
        data={items}
        keyExtractor={keyOf}
        renderItem={renderRow}
        contentContainerStyle={[styles.list, {paddingBottom: bottom + 40}]}
        onEndReachedThreshold={0.3}
        onEndReached={() => void more()}
        ListEmptyComponent={
          <NoRows list={cameras}>
            <NoDevices />
          </NoRows>
        }
        ListFooterComponent={<MoreRows list={cameras} />}
      />
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  list: {gap: 10, padding: 15},
})
