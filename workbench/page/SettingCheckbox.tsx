import type {PhoneSettings} from '../host/types'
import {usePhoneState} from './usePhoneState'
import {phone} from './workbench'

export function SettingCheckbox({label, name}: {label: string; name: keyof PhoneSettings}) {
  const isOn = Boolean(usePhoneState('settings')[name])
  return (
    <label className="row">
      <span>{label}</span>
      <input type="checkbox" checked={isOn} onChange={event => phone.set({[name]: event.target.checked})} />
    </label>
  )
}
