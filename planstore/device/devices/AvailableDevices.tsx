import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {DirectedView} from '@app/ui/DirectedView'
import {Spinner} from '@app/ui/Spinner'
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useEffectEvent} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {SupportDeviceRow} from '../../common/devices/SupportDeviceRow'
import {TrackedFlatList} from '../../common/look/TrackedFlatList'
import {NoNetwork} from '../../common/NoNetwork'
import {useLeaveStore} from '../../core/go'
import {useLoadReport} from '../../core/track/useLoadReport'
import type {Device} from '../../core/types'
import {NoDevices} from './NoDevices'
import {useSupportDevices} from './useSupportDevices'

const renderRow = ({item}: {item: Device}) => <SupportDeviceRow device={item} direction="Vertical" />
const keyOf = ({key = '', deviceId}: Device) => key || deviceId

/** All cameras that can have a plan. */
export function AvailableDevices() {
  const {colors, isRTL} = usePluginTheme()
  const {height} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()
  const leave = useLeaveStore()
  const {items, known, busy, failed, reload, more} = useSupportDevices(Math.ceil((height - 150) / 80))
  const {seen, ended} = useLoadReport({screen: 'vAvailableDeviceList'})
  const see = useEffectEvent(() => seen())
  useFocusEffect(useCallback(() => see(), []))
  const loaded = useEffectEvent(() => ended(known))
  const hasEnded = known || failed
  useEffect(() => {
    if (hasEnded) loaded()
  }, [hasEnded])

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      <Header title={t('service_introduction_available_devices')} onBackPress={() => void leave()} />
      {!known && failed ? (
        <NoNetwork onRefresh={() => void reload()} />
      ) : (
        <TrackedFlatList
          data={items}
          keyExtractor={keyOf}
          renderItem={renderRow}
          contentContainerStyle={[styles.list, {paddingBottom: bottom + 40}]}
          onEndReachedThreshold={0.3}
          onEndReached={() => void more()}
          ListEmptyComponent={known ? <NoDevices /> : null}
          ListFooterComponent={
            busy === 'more' || !known ? (
              <View style={styles.busy}>
                <Spinner size={24} color={colors.c10} />
              </View>
            ) : null
          }
        />
      )}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  list: {gap: 10, padding: 15},
  busy: {alignItems: 'center', padding: 12},
})
