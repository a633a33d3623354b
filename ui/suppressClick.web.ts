/** Suppresses the click that browsers report at the end of a drag with the mouse. */
export function suppressClick() {
  const drop = (event: Event) => event.stopPropagation()
  addEventListener('click', drop, true)
  setTimeout(() => removeEventListener('click', drop, true))
}
