/** A dialog lies over the whole phone, also one of a view that fills only a part: the page around the frame must know. */
export function tellOfDialogs() {
  const tell = () => {
    frameElement?.toggleAttribute('data-dialog', Boolean(document.querySelector('[aria-modal=true]')))
  }
  new MutationObserver(tell).observe(document.body, {childList: true, subtree: true})
}
