import {passwordOf} from '../../cloud/account'
import {clientVersion, encodeRecord, readDescriptor} from '../clientDescriptor'
import {serverMinusPhone} from '../serverMinusPhone'
import type {Here, Operation} from './types'

function signInRecord(_params: object, {phone}: Here) {
  const {user, state} = phone
  const {signedIn} = state.settings
  return {
    host: location.origin,
    frontResourceHost: location.origin,
    entryAddress: location.origin,
    logreportAddress: location.origin,
    username: signedIn ? user : '',
    password: signedIn ? passwordOf(user) : '',
    clientUA: encodeRecord(readDescriptor(state.settings)),
    clientVersion,
    offsetTime: serverMinusPhone(state.settings),
  }
}

function userRecord({phone}: Here) {
  const {user, state} = phone
  if (!state.settings.signedIn) return {}
  return {
    userId: user,
    userName: 'robin@example.com',
    nickName: 'Robin',
    email: 'robin@example.com',
    phone: '5550100',
    countryCode: readDescriptor(state.settings).country,
    areaCode: '1',
    userLabel: '',
    userIcon: '',
  }
}

function signOut(_params: object, {phone}: Here) {
  if (phone.state.settings.signedIn) signIn({}, {phone})
  phone.set({signedIn: false})
}

function signIn(_params: object, {phone}: Pick<Here, 'phone'>) {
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
  'common/getOauthInfo': signInRecord,
  // In the mainland edition, some callers also read the sign-in fields from here.
  'common/getUserInfo': (params, here) => ({
    ...(here.phone.state.settings.edition === 'mainland' && signInRecord(params, here)),
    ...userRecord(here),
  }),
  'common/host': () => ({host: location.origin}),
  'common/getUserCanary': () => ({newCanary: ''}),
  'common/logout': signOut,
  'common/loginout': signOut,
  'common/pushLogin': signIn,
  'user/getCustomConfig': () => ({media: '0'}),
}
