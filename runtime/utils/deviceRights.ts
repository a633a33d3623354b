interface SharedDevice {
  /** "bind": the user's own; "share": someone else's. */
  shareStatus?: string
  /** What was shared with the user. */
  shareFunction?: readonly string[]
  subDevices?: readonly unknown[]
}

export const checkUserIsDeviceOwnerRight = ({shareStatus}: SharedDevice): boolean => shareStatus === 'bind'

/** Of launch parameters: whether the page was opened for a shared device. */
export const checkIsShare = ({shareStatus}: Pick<SharedDevice, 'shareStatus'>): boolean => shareStatus === 'share'

export const checkUserHaveMessageRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.shareFunction?.includes('message'))

export const checkUserHaveSubDevicesRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.subDevices?.length)
