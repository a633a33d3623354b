import type {Page} from 'playwright-core'
import type {PhoneHandle} from '../page/workbench'

const commandNames = [
  'back',
  'breakHost',
  'callCloud',
  'calls',
  'close',
  'cloud',
  'components',
  'containers',
  'failNext',
  'orders',
  'records',
  'refuseNextCall',
  'repairHost',
  'requests',
  'send',
  'set',
  'setPlans',
  'visitOtherApp',
] as const
type CommandName = (typeof commandNames)[number]

/** Functions of the simulated phone that a browser test can call from outside the phone's page. */
export type PhoneCommands = {
  [Name in CommandName]: (...args: Parameters<PhoneHandle[Name]>) => Promise<Awaited<ReturnType<PhoneHandle[Name]>>>
}

/** Creates functions that call those of the same name in the phone's page. */
export function createPhoneCommands(page: Page): PhoneCommands {
  const createCommand =
    (name: CommandName) =>
    (...args: unknown[]) =>
      page.evaluate(({name, args}) => (phone[name] as (...args: unknown[]) => unknown)(...args), {name, args})
  return Object.fromEntries(commandNames.map(name => [name, createCommand(name)])) as PhoneCommands
}
