import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {getActionName} from '../../common/device/formatActionSetting'
import {getValidKeys} from '../../common/device/properties'
import {OptionCard} from '../../common/page/OptionCard'
import {OptionRow} from '../../common/page/OptionRow'
import {handBackCondition} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {getDeviceStatusCond} from '../../core/services/sceneServices'
import type {Capability, Properties} from '../../core/types'
import {parseCapabilities} from '../rules/capabilities'
import {buildStatusRangeParams} from '../rules/climate'
import {getCapabilityTitle, getEventCode, getInitialProperties} from '../rules/triggerChoice'
import {DeviceOptionsPage} from './DeviceOptionsPage'
import {SelectTriggerItem} from './SelectTriggerItem'
import {toDeviceEntity} from './toDeviceEntity'
import {useDeviceOptions} from './useDeviceOptions'

/** Screen for choosing the state that a device must be in for an automation to run. */
export function SelectDeviceStatus({navigation, route: {params}}: SceneScreenProps<'SelectDeviceStatus'>) {
  const {deviceInfo, smartType, from} = params
  const [properties, setProperties] = useState<Properties>(params.properties ?? {})
  const load = useDeviceOptions(async () => {
    const {deviceId, productId, apId, channelId} = deviceInfo
    return parseCapabilities(await getDeviceStatusCond({deviceId, productId, apId, channelId}), 'status').items
  })
  const states = load.data ?? []
  const [first] = getValidKeys(properties)

  function confirm() {
    if (!first) return
    const climate = buildStatusRangeParams(first, properties[first])
    if (!climate) {
      // Drop a temperature or humidity without a rule, as it restricts nothing. Its rule is set on a screen of its own.
      const complete = Object.entries(properties).filter(
        ([key, value]) => buildStatusRangeParams(key, value)?.rule !== '',
      )
      const condition = {...toDeviceEntity(deviceInfo), properties: Object.fromEntries(complete)}
      handBackCondition(navigation, {from: 'ValidityScope', device: deviceInfo}, condition).catch(reportError)
      return
    }
    navigation.push('SelectMuilteRange', {smartType, deviceInfo, from, msgType: first, ...climate})
  }

  return (
    <DeviceOptionsPage
      title={t('smart_scene_add_statue_device_statue_title')}
      device={deviceInfo}
      load={load}
      isEmpty={!states.length}
      confirm={{disabled: !first, elementId: 'custom_selectDeviceStatusSave_17b870', onPress: confirm}}
    >
      <OptionCard>
        {states.map(state =>
          state.values.length ? (
            state.values.map(({enumeration, title}) => (
              <OptionRow
                key={`${state.key} ${enumeration}`}
                item={{
                  title: getStateTitle(state, enumeration) || title || getCapabilityTitle(state),
                  value: enumeration,
                }}
                checked={String(properties[state.key]) === String(enumeration)}
                elementId="custom_selectStatusTriggerItem_6fea0e"
                onPress={value => setProperties(chosen => ({...chosen, [state.key]: value}))}
              />
            ))
          ) : (
            <SelectTriggerItem
              key={state.key}
              triggerInfo={state}
              properties={properties}
              elementId="custom_selectStatusTriggerItem_000001"
              onPress={({key}) =>
                getValidKeys(properties).includes(key) || setProperties(getInitialProperties(key, ''))
              }
            />
          ),
        )}
      </OptionCard>
    </DeviceOptionsPage>
  )
}

const getStateTitle = ({key}: Capability, value: string | number) => getActionName(`${getEventCode(key)}_${value}`)
