interface SharedDevice {
  /** "bind": the user's own. */
  shareStatus?: string
  /** What was shared with the user. */
  shareFunction?: readonly string[]
  subDevices?: readonly unknown[]
}

export const checkUserIsDeviceOwnerRight = ({shareStatus}: SharedDevice): boolean => shareStatus === 'bind'

export const checkUserHaveMessageRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.shareFunction?.includes('message'))

export const checkUserHaveSubDevicesRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.subDevices?.length)
