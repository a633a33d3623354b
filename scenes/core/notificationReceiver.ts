import {type AppState, dispatch} from './appModel'

type Notification = Partial<AppState>
type Observer = (notification: Notification) => void

const observers: Observer[] = []

const receiver = {
  registerReceiver(observer: Observer) {
    observers.push(observer)
  },
  /** Lays a notification's fields over the app's state. */
  receiveNotification(notification: Notification) {
    dispatch.app.update(notification)
    for (const observer of observers) observer(notification)
  },
}

/** The plug-in's one receiver of notifications. */
export const notificationReceiver = () => receiver
