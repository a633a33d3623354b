import {onOtherUser, session} from '@app/runtime/session'
import {dispatch} from './appModel'
import {app} from './models/app'
import {inspectConfig} from './models/inspectConfig'
import {preCheck} from './models/preCheck'
import {userLevelData} from './models/userLevelData'

function keepUser(): void {
  const {countryCode, email} = session.user
  dispatch.app.update({country: String(countryCode ?? '').toLowerCase(), email: String(email ?? '')})
}

/** Empties what the script holds of a user in memory alone. What is stored names its user. */
function forgetUser(): void {
  dispatch.app.update(app.state)
  dispatch.inspectConfig.update(inspectConfig.state)
  dispatch.orderData.update({})
  dispatch.preCheck.update(preCheck.state)
  dispatch.userLevelData.update(userLevelData.state)
  dispatch.UserCustomerInfoModel.resetForm()
  keepUser()
}

/** Keeps what pages need to know of who is signed in, and from then on nothing of them for the next user. */
export function meetUser(): void {
  onOtherUser(forgetUser)
  keepUser()
}
