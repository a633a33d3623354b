import {getPassword} from '../../cloud/getPassword'
import {clientVersion, encodeBase64Json, getClientDescriptor} from '../clientDescriptor'
import {getServerClockOffset} from '../getServerClockOffset'
import type {Operation, OperationContext} from './types'

function getSignInData(_params: object, {phone}: OperationContext) {
  const {user, state} = phone
  const {signedIn} = state.settings
  return {
    host: location.origin,
    frontResourceHost: location.origin,
    entryAddress: location.origin,
    logreportAddress: location.origin,
    username: signedIn ? user : '',
    password: signedIn ? getPassword(user) : '',
    clientUA: encodeBase64Json(getClientDescriptor(state.settings)),
    clientVersion,
    offsetTime: getServerClockOffset(state.settings),
  }
}

function getUserData({phone}: OperationContext) {
  const {user, state} = phone
  if (!state.settings.signedIn) return {}
  return {
    userId: user,
    userName: 'robin@example.com',
    nickName: 'Robin',
    email: 'robin@example.com',
    phone: '5550100',
    countryCode: getClientDescriptor(state.settings).country,
    areaCode: '1',
    userLabel: '',
    userIcon: '',
  }
}

function signOut(_params: object, {phone}: OperationContext) {
  if (phone.state.settings.signedIn) showSignInPage({}, {phone})
  phone.set({signedIn: false})
}

function showSignInPage(_params: object, {phone}: Pick<OperationContext, 'phone'>) {
  const page = phone.showHostPage('Sign in', {}, [
    {
      label: 'Sign in as Robin',
      choose() {
        phone.set({signedIn: true})
        phone.close(page.key)
      },
    },
  ])
}

export const account: Record<string, Operation> = {
  'common/getOauthInfo': getSignInData,
  // In the mainland edition, some callers also read the sign-in fields from here.
  'common/getUserInfo': (params, context) => ({
    ...(context.phone.state.settings.edition === 'mainland' && getSignInData(params, context)),
    ...getUserData(context),
  }),
  'common/host': () => ({host: location.origin}),
  'common/getUserCanary': () => ({newCanary: ''}),
  'common/logout': signOut,
  'common/loginout': signOut,
  'common/pushLogin': showSignInPage,
  // The user has chosen the standard live view. The professional one would be "1".
  'user/getCustomConfig': () => ({media: '0'}),
}
