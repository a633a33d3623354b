/**
 * Marks the frame while a dialog is open, so that the phone's page stops clipping it to its views. A dialog covers the
 * whole screen, even if it belongs to a small view.
 */
export function markOpenDialogs() {
  const updateMark = () => {
    frameElement?.toggleAttribute('data-dialog', Boolean(document.querySelector('[aria-modal=true]')))
  }
  new MutationObserver(updateMark).observe(document.body, {childList: true, subtree: true})
}
