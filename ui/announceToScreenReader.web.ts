let liveRegion: HTMLElement | undefined

/** Announces a text through a live region, which browsers read out. A shadow root hides it from DOM queries. */
export function announceToScreenReader(text: string) {
  if (!liveRegion) {
    const frame = document.createElement('div')
    frame.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0; pointer-events: none'
    document.body.append(frame)
    liveRegion = document.createElement('div')
    liveRegion.role = 'status'
    frame.attachShadow({mode: 'closed'}).append(liveRegion)
  }
  liveRegion.textContent = text
}
