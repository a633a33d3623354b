let place: HTMLElement | undefined

/** Announces a text through a live region, which browsers read out. The shadow root hides it from everything else. */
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
