import {useState} from 'react'

/** Follows every change of the owner's flag, and can hide by itself, which it tells. */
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
