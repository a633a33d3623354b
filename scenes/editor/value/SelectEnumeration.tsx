import {useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'
import {OptionCard} from '../../common/page/OptionCard'
import {OptionRow} from '../../common/page/OptionRow'
import {TitledPage} from '../../common/page/TitledPage'
import type {SceneScreenProps} from '../../core/routes'
import {fetchDeviceTriggers} from '../device/fetchDeviceTriggers'
import {LoadStatusView} from '../device/LoadStatusView'
import {getCapabilities, getValueDescription} from '../rules/capabilities'
import {handBackValue} from './handBackValue'

/** Screen for choosing the value that activates a trigger. */
export function SelectEnumeration(props: SceneScreenProps<'SelectEnumeration'>) {
  const {deviceInfo, properties = {}, msgType, showType, entityType = 'DEVICE'} = props.route.params
  const [selectedValue, setSelectedValue] = useState(properties[msgType] ?? '')
  const load = useLoad({load: () => fetchDeviceTriggers(deviceInfo)})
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

  const canConfirm = load.status === 'ready' && values.length > 0
  return (
    <TitledPage
      title={title}
      loading={load.status === 'loading'}
      extendsToBottom={!values.length}
      confirm={canConfirm ? {disabled: !chosen, elementId: 'SelectEnumeration_9sdfd3', onPress: confirm} : undefined}
    >
      <LoadStatusView load={load} isEmpty={!values.length} />
      {load.status !== 'failed' && (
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
      )}
    </TitledPage>
  )
}
