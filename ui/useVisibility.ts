import {useState} from 'react'

/** Returns whether a popup is visible, and a function that hides it even if its parent leaves `visible` unchanged. */
export function useVisibility(visible: boolean | undefined, onHide?: () => void): [shown: boolean, hide: () => void] {
  const [state, setState] = useState({given: visible, shown: Boolean(visible)})
  if (state.given !== visible) setState({given: visible, shown: Boolean(visible)})
  return [
    state.shown,
    () => {
      setState({given: visible, shown: false})
      onHide?.()
    },
  ]
}
