import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {DirectedView} from '@app/ui/DirectedView'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {SupportDeviceRow} from '../../common/devices/SupportDeviceRow'
import {ListFooter} from '../../common/look/ListFooter'
import {ListPlaceholder} from '../../common/look/ListPlaceholder'
import {TrackedFlatList} from '../../common/look/TrackedFlatList'
import {useOnLoadEnded} from '../../core/lists/useOnLoadEnded'
import {useGoBackOrExit} from '../../core/navigation'
import {useLoadReport} from '../../core/track/useLoadReport'
import {useOnScreenView} from '../../core/track/useOnScreenView'
import type {Device} from '../../core/types'
import {NoDevices} from './NoDevices'
import {useSupportedCameras} from './useSupportedCameras'

// Approximate heights, to estimate how many rows fit the screen.
const HEADER_HEIGHT = 150
const ROW_HEIGHT = 80

const renderRow = ({item}: {item: Device}) => <SupportDeviceRow device={item} direction="Vertical" />
const getRowKey = ({key = '', deviceId}: Device) => key || deviceId

/** Screen with all cameras that can have a plan. */
export function AvailableDevicesScreen() {
  const {colors, isRTL} = usePluginTheme()
  const {height} = useWindowDimensions()
  const {bottom} = useSafeAreaInsets()
  const leave = useGoBackOrExit()
  const rowsOnScreen = Math.ceil((height - HEADER_HEIGHT) / ROW_HEIGHT)
  const cameras = useSupportedCameras(rowsOnScreen)
  const {viewed, loadEnded} = useLoadReport({screen: 'vAvailableDeviceList'})
  useOnScreenView(() => viewed())
  useOnLoadEnded([cameras], loadEnded)

  return (
    <DirectedView rtl={isRTL} style={[styles.page, {backgroundColor: colors.c54}]}>
      <Header title={t('service_introduction_available_devices')} onBackPress={leave} />
      <TrackedFlatList
        data={cameras.items}
        keyExtractor={getRowKey}
        renderItem={renderRow}
        contentContainerStyle={[styles.list, {paddingBottom: bottom + 40}]}
        onEndReachedThreshold={0.3}
        onEndReached={() => void cameras.more()}
        ListEmptyComponent={
          <ListPlaceholder list={cameras}>
            <NoDevices />
          </ListPlaceholder>
        }
        ListFooterComponent={<ListFooter list={cameras} />}
      />
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  list: {gap: 10, padding: 15},
})
