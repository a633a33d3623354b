import {type AppState, dispatch} from './appModel'

// Helpers that the scenes plug-in doesn't use yet.

type Notification = Partial<AppState>
type Observer = (notification: Notification) => void

const observers: Observer[] = []
const receiver = {
  registerReceiver: (observer: Observer) => void observers.push(observer),
  /** Merges a notification into the app state and passes it on to all observers. */
  receiveNotification(notification: Notification) {
    dispatch.app.update(notification)
    for (const observer of observers) observer(notification)
  },
}

/** Returns the notification receiver that the whole plug-in shares. */
export const notificationReceiver = () => receiver

const signedOutState = {
  projectId: '',
  appid: '',
  language: '',
  username: '',
  password: '',
  bizFamilyId: '',
  bizRole: '',
}

/** Clears the signed-in user and the home that the plug-in was opened for. */
export const initParams = (): void => dispatch.app.update(signedOutState)
