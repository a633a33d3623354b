import {useState} from 'react'

/** Returns the visibility, which follows every change of `visible`, and a function that hides and calls `onHide`. */
export function useOwnVisibility(
  visible: boolean | undefined,
  onHide?: () => void,
): [shown: boolean, hide: () => void] {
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
