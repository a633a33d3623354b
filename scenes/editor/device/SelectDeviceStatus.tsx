import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {translateCode} from '../../common/device/formatActionSetting'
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
  const [properties, setProperties] = useState(() => withoutUnsetRanges(params.properties))
  const load = useDeviceOptions(async () => {
    const {deviceId, productId, apId, channelId} = deviceInfo
    const response = await getDeviceStatusCond({deviceId, productId, apId, channelId})
    return parseCapabilities(response, 'status').items
  })
  const states = load.data ?? []
  const [firstChosenKey] = getValidKeys(properties)

  /**
   * Adds an option, such as "closed", to the chosen ones. It replaces another option of the same state, and a temperature
   * or humidity without a range, because the screen that sets the range returns only that one state.
   */
  function chooseOption(key: string, option: string | number) {
    setProperties(chosen => ({...withoutUnsetRanges(chosen), [key]: option}))
  }

  /** Chooses a state without options, such as a temperature, in place of everything chosen before. */
  function chooseState({key}: Capability) {
    const isChosen = getValidKeys(properties).includes(key)
    if (!isChosen) setProperties(getInitialProperties(key, {rule: ''}))
  }

  function confirm() {
    if (!firstChosenKey) return
    // The range of a temperature or humidity is set on the next screen, which returns a condition with only this state.
    const rangeParams = buildStatusRangeParams(firstChosenKey, properties[firstChosenKey])
    if (rangeParams) {
      navigation.push('SelectMuilteRange', {smartType, deviceInfo, from, msgType: firstChosenKey, ...rangeParams})
      return
    }
    const condition = {...toDeviceEntity(deviceInfo), properties}
    handBackCondition(navigation, {from: 'ValidityScope', device: deviceInfo}, condition).catch(reportError)
  }

  return (
    <DeviceOptionsPage
      title={t('smart_scene_add_statue_device_statue_title')}
      device={deviceInfo}
      load={load}
      hasRows={states.length > 0}
      confirm={{disabled: !firstChosenKey, elementId: 'custom_selectDeviceStatusSave_17b870', onPress: confirm}}
    >
      <OptionCard>
        {states.map(state => {
          const {key, values} = state
          if (!values.length) {
            return (
              <SelectTriggerItem
                key={key}
                triggerInfo={state}
                properties={properties}
                elementId="custom_selectStatusTriggerItem_000001"
                onPress={chooseState}
              />
            )
          }
          return values.map(({enumeration, title}) => (
            <OptionRow
              key={`${key} ${enumeration}`}
              item={{title: getAppTitle(key, enumeration) || title || getCapabilityTitle(state), value: enumeration}}
              checked={String(properties[key]) === String(enumeration)}
              elementId="custom_selectStatusTriggerItem_6fea0e"
              onPress={option => chooseOption(key, option)}
            />
          ))
        })}
      </OptionCard>
    </DeviceOptionsPage>
  )
}

/** Returns the app's own title for a state, if it has one. */
const getAppTitle = (key: string, value: string | number): string => translateCode(`${getEventCode(key)}_${value}`)

/** Drops a temperature or humidity whose range hasn't been set, because it restricts nothing. */
function withoutUnsetRanges(properties: Properties = {}): Properties {
  const remaining = Object.entries(properties).filter(([key, value]) => !isUnsetRange(key, value))
  return Object.fromEntries(remaining)
}

const isUnsetRange = (key: string, value: unknown): boolean => buildStatusRangeParams(key, value)?.rule === ''
