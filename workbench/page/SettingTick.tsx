import type {Settings} from '../host/types'
import {usePhone} from './usePhone'
import {phone} from './workbench'

/** Checkbox for a setting of the phone. */
export function SettingTick({label, name}: {label: string; name: keyof Settings}) {
  const isOn = Boolean(usePhone('settings')[name])
  return (
    <label className="row">
      <span>{label}</span>
      <input type="checkbox" checked={isOn} onChange={event => phone.set({[name]: event.target.checked})} />
    </label>
  )
}
