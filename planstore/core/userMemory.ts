import {session} from '@app/runtime/session'
import {dispatch} from './appModel'
import {app} from './models/app'
import {inspectConfig} from './models/inspectConfig'
import {preCheck} from './models/preCheck'
import {userLevelData} from './models/userLevelData'

/** Empties what the script holds of a user in memory alone. What is stored names its user. */
export function forgetUser(): void {
  dispatch.app.update(app.state)
  dispatch.inspectConfig.update(inspectConfig.state)
  dispatch.orderData.update({})
  dispatch.preCheck.update(preCheck.state)
  dispatch.userLevelData.update(userLevelData.state)
  dispatch.UserCustomerInfoModel.resetForm()
}

let known = ''

/** Comes after the session was asked: another user finds nothing of the last one. */
export function meetUser(): void {
  if (known && known !== session.userId) forgetUser()
  known = session.userId
}

/** For answers that are kept in memory: call this before the question, and ask what it gives whether they still are the user's. */
export function stillSameUser(): () => boolean {
  const {userId} = session
  return () => !userId || session.userId === userId
}
