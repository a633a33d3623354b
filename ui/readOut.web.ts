let place: HTMLElement | undefined

/** A browser reads out what comes into such a place. Nothing else finds it there. */
export function readOut(text: string) {
  if (!place) {
    const frame = document.createElement('div')
    frame.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0; pointer-events: none'
    document.body.append(frame)
    place = document.createElement('div')
    place.role = 'status'
    frame.attachShadow({mode: 'closed'}).append(place)
  }
  place.textContent = text
}
