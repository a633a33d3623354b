import {verifyOnFailure} from '@app/runtime/request/verifyOnFailure'
import {method} from '../request'

export interface DecryptionPermission {
  /** Whether the service may read encrypted recordings. */
  encryptFlag?: boolean
  /** Whether the user has asked not to be reminded for a day. */
  popupFlag?: boolean
}
type PermissionChange = DecryptionPermission & {chargeType: string}

export const EncryptPermissonGet = method<{chargeType: string}, DecryptionPermission>('charge.info.EncryptPermissonGet')
const setPermission = method<PermissionChange, unknown>('charge.info.EncryptPermissonSet')

/** Changes the permission. If the request fails, fetches the permission to see whether the change was made anyway. */
export function EncryptPermissonSet({chargeType, ...changes}: PermissionChange): Promise<unknown> {
  const changedFields = Object.keys(changes) as (keyof DecryptionPermission)[]
  return verifyOnFailure(setPermission({chargeType, ...changes}, {quiet: true}), async () => {
    const permission = await EncryptPermissonGet({chargeType}, {quiet: true})
    return changedFields.every(field => permission[field] === changes[field])
  })
}
