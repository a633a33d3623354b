import {useState} from 'react'
import {useOnChange} from './useOnChange'

/** Returns whether a popup is visible, and a function that hides it even if its parent leaves `visible` unchanged. */
export function useVisibility(visible: boolean | undefined, onHide?: () => void): [shown: boolean, hide: () => void] {
  const [shown, setShown] = useState(Boolean(visible))
  useOnChange(visible, () => setShown(Boolean(visible)))

  function hide() {
    setShown(false)
    onHide?.()
  }
  return [shown, hide]
}
