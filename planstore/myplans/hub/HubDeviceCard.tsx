import {t} from '@app/runtime/i18n/t'
import {memo} from 'react'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {SupportDeviceRow} from '../../common/devices/SupportDeviceRow'
import type {PagedList} from '../../core/lists/usePagedList'
import {enabledSupportBuy} from '../../core/settings/editionSwitches'
import type {Device} from '../../core/types'
import {getHubDeviceState} from './getHubDeviceState'
import {HubSection} from './HubSection'
import {SeeMoreButton} from './SeeMoreButton'
import {useOpensUpgrade} from './useOpensUpgrade'

interface HubDeviceCardProps {
  devices: PagedList<Device>
  chosen: readonly Device[]
  /** Has to be a stable function, so that only the row of the tapped camera rerenders. */
  onCheckDevice(device: Device): void
  onLayout(event: LayoutChangeEvent): void
}

/** List of the user's cameras, for selecting those to buy a plan for. */
export function HubDeviceCard({devices, chosen, onCheckDevice, onLayout}: HubDeviceCardProps) {
  return (
    <HubSection
      title={t('me_my_devices')}
      list={devices}
      empty={{name: 'pic_nodevice', text: t('service.none.device')}}
      onLayout={onLayout}
    >
      <View style={styles.rows}>
        {devices.items.map(device => (
          <DeviceRow
            key={device.key}
            device={device}
            checked={chosen.some(({key}) => key === device.key)}
            onCheckDevice={onCheckDevice}
          />
        ))}
      </View>
      {devices.hasNext && (
        <SeeMoreButton
          elementId="vipStrategyServicePlanHub_loadMoreDevices_b2984b"
          busy={devices.busy === 'more'}
          onPress={() => void devices.more()}
        />
      )}
    </HubSection>
  )
}

interface DeviceRowProps {
  device: Device
  checked: boolean
  onCheckDevice(device: Device): void
}

const DeviceRow = memo(({device, checked, onCheckDevice}: DeviceRowProps) => {
  const {disabled, status, renews} = getHubDeviceState(device)
  const opensUpgrade = useOpensUpgrade(device)
  return (
    <SupportDeviceRow
      device={device}
      direction="Vertical"
      selectable={enabledSupportBuy}
      // Where no plans are sold, a tap opens the camera's plan instead of selecting it, so every row stays enabled.
      disabled={enabledSupportBuy && disabled}
      checked={checked}
      statusDescOverride={opensUpgrade ? t('service_upgrade_page_title') : status}
      freeArrow
      autoRenewBadgeTopEnd={renews}
      elementId="vipStrategyServicePlanHub_DeviceItem_b2544b"
      onSelect={onCheckDevice}
    />
  )
})

// Compensates for the margins of the rows.
const styles = StyleSheet.create({rows: {marginHorizontal: -15}})
