import type {StatusDevice} from './types'

/** Whether the camera belongs to another user. */
export const isSharedDevice = ({deviceOwnerId}: Pick<StatusDevice, 'deviceOwnerId'>, userId: unknown): boolean =>
  Boolean(deviceOwnerId) && String(deviceOwnerId) !== String(userId)
