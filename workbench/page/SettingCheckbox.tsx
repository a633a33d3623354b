import type {PhoneSettings} from '../host/types'
import {CheckboxRow} from './CheckboxRow'
import {usePhoneState} from './usePhoneState'
import {phone} from './workbench'

/** Checkbox for one of the phone's settings. */
export function SettingCheckbox({label, name}: {label: string; name: keyof PhoneSettings}) {
  const isOn = Boolean(usePhoneState('settings')[name])
  return <CheckboxRow label={label} checked={isOn} onChange={checked => phone.set({[name]: checked})} />
}
