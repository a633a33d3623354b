import {dispatch, readApp} from './appModel'

const count = (change: 1 | -1) => dispatch.app.update({loading: readApp().loading + change})

/** Covers the screen until the returned function is called; as long as others need the cover, it stays. */
export function showLoading(): () => void {
  let isShown = true
  count(1)
  return () => {
    if (isShown) count(-1)
    isShown = false
  }
}

/** Covers the screen while that runs. */
export async function withLoading<T>(work: Promise<T>): Promise<T> {
  const hide = showLoading()
  try {
    return await work
  } finally {
    hide()
  }
}
