import {DecryptionPermissionDialog} from '../common/dialogs/DecryptionPermissionDialog'
import {includesDescriptiveAlerts} from '../core/records/includesDescriptiveAlerts'
import type {StrategyInfo} from '../core/records/types'
import {EncryptPermissonGet, EncryptPermissonSet} from '../core/services/decryptionPermission'
import {protectModuleConfig} from '../core/settings/config'
import {getResultElementId} from './getResultElementId'

const {chargeType} = protectModuleConfig
const elementIds = {
  row: getResultElementId('EncryptPermissonModal_noRemindTwice_d11f02'),
  checkbox: getResultElementId('EncryptPermissonModal_noRemindTwicecheckbox_4092ee'),
  cancel: getResultElementId('EncryptPermissonModal_close_a3e204'),
  authorize: getResultElementId('EncryptPermissonModal_authorize_712232'),
  switchOn: getResultElementId('EncryptPermissonModal_switchOn_c541e2'),
  decline: getResultElementId('EncryptPermissonModal_cancel_b249d8'),
}
const fetchDecryptionPermission = () => EncryptPermissonGet({chargeType})
const saveDecryptionPermission = (permission: object) => EncryptPermissonSet({chargeType, ...permission})

/** Asks whether the new plan may read encrypted recordings. */
export const ResultPermissionDialog = ({plan}: {plan: StrategyInfo}) => (
  <DecryptionPermissionDialog
    read={fetchDecryptionPermission}
    save={saveDecryptionPermission}
    preventionPopup={includesDescriptiveAlerts(plan.rightList)}
    elementIds={elementIds}
  />
)
