// Helpers that no plug-in uses yet.

interface SharedDevice {
  /** "bind" for the user's own device, "share" for another user's. */
  shareStatus?: string
  /** Device features shared with the user, such as "message". */
  shareFunction?: readonly string[]
  subDevices?: readonly unknown[]
}

export const checkUserIsDeviceOwnerRight = ({shareStatus}: SharedDevice): boolean => shareStatus === 'bind'

/** Whether the launch parameters are those of a shared device. */
export const checkIsShare = ({shareStatus}: Pick<SharedDevice, 'shareStatus'>): boolean => shareStatus === 'share'

export const checkUserHaveMessageRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.shareFunction?.includes('message'))

export const checkUserHaveSubDevicesRight = (device: SharedDevice): boolean =>
  checkUserIsDeviceOwnerRight(device) || Boolean(device.subDevices?.length)
