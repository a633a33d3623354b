import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import {canBuyFor} from '../../common/devices/canBuyFor'
import {SelectableDeviceRow} from '../../common/devices/SelectableDeviceRow'
import {EmptyView} from '../../common/look/EmptyView'
import {ListFooter} from '../../common/look/ListFooter'
import {TrackedFlatList} from '../../common/look/TrackedFlatList'
import {NoNetwork} from '../../common/NoNetwork'
import type {Device} from '../../core/types'
import {getSelectionStatus} from './getSelectionStatus'
import type {CameraPages} from './useCameraPages'

interface CameraCheckboxListProps {
  cameras: CameraPages
  chosen: readonly Device[]
  onToggle(device: Device): void
  isPlatformCard?: boolean
  elementId: string
  /** Name of the screen in analytics. */
  screenName: string
}

/** List of the user's cameras with checkboxes, to select the ones that get the plan. */
export function CameraCheckboxList({
  cameras,
  chosen,
  onToggle,
  isPlatformCard = false,
  elementId,
  screenName,
}: CameraCheckboxListProps) {
  const {items, onScroll, onEndReached} = cameras
  return (
    <TrackedFlatList
      v_screen_name={screenName}
      data={items}
      keyExtractor={camera => String(camera.key)}
      renderItem={({item}) => {
        const isSelectable = canBuyFor(item)
        return (
          <SelectableDeviceRow
            elementId={elementId}
            device={item}
            checked={isSelectable && chosen.some(({key}) => key === item.key)}
            disabled={!isSelectable}
            status={getSelectionStatus(item, isPlatformCard)}
            onPress={onToggle}
          />
        )
      }}
      extraData={chosen}
      showsVerticalScrollIndicator={false}
      overScrollMode="never"
      onScroll={onScroll}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.01}
      style={styles.list}
      contentContainerStyle={styles.rows}
      ListFooterComponent={<ListFooter list={cameras} />}
      ListEmptyComponent={<EmptyCameraList cameras={cameras} />}
    />
  )
}

/** Tells the user that there are no cameras, or that they couldn't be loaded. Renders nothing while they are loading. */
function EmptyCameraList({cameras: {isLoaded, failed, reload}}: Pick<CameraCheckboxListProps, 'cameras'>) {
  if (isLoaded) return <EmptyView name="pic_nodevice" text={t('service.none.device')} />
  if (failed) return <NoNetwork onRefresh={() => void reload()} />
  return null
}

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {gap: 10, paddingHorizontal: 20, paddingVertical: 10},
})
