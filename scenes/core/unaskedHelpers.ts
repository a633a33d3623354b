import {type AppState, dispatch} from './appModel'

// What the scenes do not call yet.

type Notification = Partial<AppState>
type Observer = (notification: Notification) => void

const observers: Observer[] = []
const receiver = {
  registerReceiver: (observer: Observer) => void observers.push(observer),
  /** Lays a notification's fields over the app's state. */
  receiveNotification(notification: Notification) {
    dispatch.app.update(notification)
    for (const observer of observers) observer(notification)
  },
}

/** The plug-in's one receiver of notifications. */
export const notificationReceiver = () => receiver

const nobody = {projectId: '', appid: '', language: '', username: '', password: '', bizFamilyId: '', bizRole: ''}

/** Forgets who is signed in, and for which family the plug-in was opened. */
export const initParams = (): void => dispatch.app.update(nobody)
