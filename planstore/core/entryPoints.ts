import type {LaunchFields} from './containers'

const agentEntryPoints = ['AISmartScene_tryNow', 'AISmartScene_tryNext', 'AISmartScene_done']
const addCameraEntryPoints = ['user_add_device', 'AddDevice_FreeTrial_Activate', ...agentEntryPoints]

type Entry = Pick<LaunchFields, 'enter_from' | 'agentFrom'>

/** Whether the plan store was opened while the user was adding a camera. */
export const isAddDeviceFreeTrialActivate = ({enter_from, agentFrom}: Entry): boolean =>
  addCameraEntryPoints.includes(enter_from) || agentFrom === 'addDevice'

/** Whether the AI agent opened the plan store while the user was adding a camera. */
export const isAddDeviceAiAgentSettingGuide = ({enter_from, agentFrom}: Entry): boolean =>
  agentEntryPoints.includes(enter_from) || agentFrom === 'addDevice'
