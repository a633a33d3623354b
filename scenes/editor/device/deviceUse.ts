/** What a device is chosen for. Also the type that the server expects in requests for devices. */
export const DeviceUse = {Trigger: 1, Action: 2, Status: 3} as const
export type DeviceUse = (typeof DeviceUse)[keyof typeof DeviceUse]
