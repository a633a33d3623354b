import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'
import {LoadedPage} from '../../common/page/LoadedPage'
import {OptionCard} from '../../common/page/OptionCard'
import {OptionRow} from '../../common/page/OptionRow'
import type {SceneScreenProps} from '../../core/routes'
import {fetchDeviceTriggers} from '../device/fetchDeviceTriggers'
import {getCapabilities, getValueDescription} from '../rules/capabilities'
import {handBackValue} from './handBackValue'

/** Screen for choosing the value that activates a trigger. */
export function SelectEnumeration(props: SceneScreenProps<'SelectEnumeration'>) {
  const {deviceInfo, properties = {}, msgType, showType, entityType = 'DEVICE'} = props.route.params
  const [selectedValue, setSelectedValue] = useState(properties[msgType] ?? '')
  const load = useLoad({load: () => fetchDeviceTriggers(deviceInfo), delaysFailure: true})
  const triggers = load.data ? getCapabilities(load.data, deviceInfo.chnId) : []
  // If the device lists a trigger twice, the last entry counts.
  const trigger = triggers.findLast(({key}) => key === msgType)
  const {title = '', values = []} = trigger ?? {}
  const chosen = trigger && getValueDescription(trigger, selectedValue)

  function confirm() {
    if (!chosen) return
    handBackValue(props, {
      showType,
      entityType,
      exterior: [{enumeration: msgType, showType, title: `${title}: ${chosen.title ?? ''}`}],
      properties: {[msgType]: chosen.enumeration},
    })
  }

  return (
    <LoadedPage
      title={title}
      load={load}
      hasRows={values.length > 0}
      placeholder={{emptyImage: 'emptyDevice', emptyText: t('smart_scene_device_nothing_to_choose')}}
      confirm={{disabled: !chosen, elementId: 'SelectEnumeration_9sdfd3', onPress: confirm}}
    >
      <OptionCard role="radiogroup">
        {values.map((value, index) => (
          <OptionRow
            key={value.enumeration}
            item={{title: value.title ?? '', value: value.enumeration}}
            checked={value === chosen}
            contentDivider={index < values.length - 1}
            elementId="custom_deviceStatusItem_6fea0e"
            onPress={setSelectedValue}
          />
        ))}
      </OptionCard>
    </LoadedPage>
  )
}
