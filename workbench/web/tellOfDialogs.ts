/**
 * Marks the frame while a dialog is open. A dialog covers the whole screen, even if it belongs to a view that fills
 * only a part of it, so the surrounding page must know.
 */
export function tellOfDialogs() {
  const tell = () => {
    frameElement?.toggleAttribute('data-dialog', Boolean(document.querySelector('[aria-modal=true]')))
  }
  new MutationObserver(tell).observe(document.body, {childList: true, subtree: true})
}
