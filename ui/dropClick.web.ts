/** A browser reports a click at the end of a drag with the mouse too. */
export function dropClick() {
  const drop = (event: Event) => event.stopPropagation()
  addEventListener('click', drop, true)
  setTimeout(() => removeEventListener('click', drop, true))
}
