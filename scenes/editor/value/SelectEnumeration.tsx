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
  const [selected, select] = useState(properties[msgType] ?? '')
  const load = useLoad({load: () => fetchDeviceTriggers(deviceInfo)})
  const trigger = load.data && getCapabilities(load.data, deviceInfo.chnId).findLast(({key}) => key === msgType)
  const {title = '', values = []} = trigger ?? {}
  const chosen = trigger && getValueDescription(trigger, selected)

  const confirm = () =>
    chosen &&
    handBackValue(props, {
      showType,
      entityType,
      exterior: [{enumeration: msgType, showType, title: `${title}: ${chosen.title ?? ''}`}],
      properties: {[msgType]: chosen.enumeration},
    })
  return (
    <TitledPage
      title={title}
      loading={load.status === 'loading'}
      extendsToBottom={!values.length}
      confirm={
        load.status === 'ready' && values.length
          ? {disabled: !chosen, elementId: 'SelectEnumeration_9sdfd3', onPress: confirm}
          : undefined
      }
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
              onPress={select}
            />
          ))}
        </OptionCard>
      )}
    </TitledPage>
  )
}
