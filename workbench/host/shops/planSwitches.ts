import type {Switches} from '../../cloud/planstore/types'
import type {Phone} from '../createPhone'

const ask = async (phone: Phone, method: string, data?: object) =>
  (await phone.askCloud(`workbench.plans.${method}`, data)) as Switches

export const readSwitches = (phone: Phone) => ask(phone, 'Get')
export const setSwitches = (phone: Phone, changes: Partial<Switches>) => ask(phone, 'Set', changes)
