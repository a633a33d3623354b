export type ToastPlace = 'center' | 'bottom'

export interface ToastMessage {
  id: number
  text: string
  loading: boolean
  place: ToastPlace
}

let messages: readonly ToastMessage[] = []
let hosts: readonly symbol[] = []
let nextId = 1
const listeners = new Set<() => void>()
const timers = new Map<number, ReturnType<typeof setTimeout>>()

const changed = () => {
  for (const listener of listeners) listener()
}

export function subscribeToToasts(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

export const getToasts = () => messages

/** Where toasts are drawn: the host mounted last lies above all others. */
export const getTopToastHost = () => hosts.at(-1)

export function addToastHost(host: symbol) {
  hosts = [...hosts, host]
  changed()
  return () => {
    hosts = hosts.filter(other => other !== host)
    changed()
  }
}

export function addToast(message: Omit<ToastMessage, 'id'>, seconds: number) {
  const id = nextId++
  messages = [...messages, {...message, id}]
  if (seconds > 0) {
    const timer = setTimeout(() => dropToasts([id]), seconds * 1000)
    timers.set(id, timer)
  }
  changed()
}

export function dropToasts(ids: readonly number[]) {
  for (const id of ids) {
    clearTimeout(timers.get(id))
    timers.delete(id)
  }
  messages = messages.filter(({id}) => !ids.includes(id))
  changed()
}
