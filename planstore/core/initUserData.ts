import {onUserChange, session} from '@app/runtime/session'
import {dispatch} from './appModel'
import {app} from './models/app'
import {inspectConfig} from './models/inspectConfig'
import {preCheck} from './models/preCheck'
import {userLevelData} from './models/userLevelData'

function saveUserDetails(): void {
  const {countryCode, email} = session.user
  dispatch.app.update({country: String(countryCode ?? '').toLowerCase(), email: String(email ?? '')})
}

/**
 * Resets the user data that is only held in memory. Stored data can stay, because it's keyed by user or refetched at
 * every start.
 */
function resetUserData(): void {
  dispatch.app.update(app.state)
  dispatch.inspectConfig.update(inspectConfig.state)
  dispatch.orderData.update({})
  dispatch.preCheck.update(preCheck.state)
  dispatch.userLevelData.update(userLevelData.state)
  dispatch.UserCustomerInfoModel.resetForm()
  saveUserDetails()
}

/** Stores the user's details for the screens, and resets all user data in memory as soon as another user signs in. */
export function initUserData(): void {
  onUserChange(resetUserData)
  saveUserDetails()
}
