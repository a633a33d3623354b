/** Pressable element that the user can see, with a selector that finds it again. */
export interface VisibleControl {
  selector: string
  role: string
  id: string
  text: string
  isChosen: boolean
}

export interface View {
  /** Labels of the buttons on a page of the host app, such as the App Store. */
  host: string[]
  /** Pressable elements of the plug-in's page and the sheets above it. */
  controls: VisibleControl[]
  text: string
  /** Total price shown on the page, or an empty string. */
  price: string
}

/**
 * Returns what the user currently sees. Runs in the phone's page and can't use anything outside this function, because
 * only its source code is sent there.
 */
export function getVisibleContent(): View {
  // biome-ignore lint/performance/useDomNodeTextContent: `innerText` keeps the line breaks between the texts of a card
  const getText = (element: HTMLElement) => element.innerText.trim()
  const isInFront = (element: Element) => {
    const {x, y, width, height} = element.getBoundingClientRect()
    const hit = element.ownerDocument.elementFromPoint(x + width / 2, y + height / 2)
    return width > 0 && hit !== null && (element.contains(hit) || hit.contains(element))
  }
  const all = (place: ParentNode | null | undefined, selector: string) =>
    [...(place?.querySelectorAll<HTMLElement>(selector) ?? [])].filter(isInFront)
  const host = all(document.querySelector('.host-page:last-of-type'), 'button').map(getText)
  const plugin = [...document.querySelectorAll('iframe')].at(-1)?.contentDocument?.body
  for (const marked of plugin?.querySelectorAll<HTMLElement>('[data-walk]') ?? []) delete marked.dataset.walk
  const pressable = '[role=button], [role=tab], [role=radio], [role=checkbox], [role=switch], button'
  return {
    host,
    controls: all(plugin, pressable)
      .filter(({ariaDisabled}) => ariaDisabled !== 'true')
      .map((element, place) => {
        element.dataset.walk = String(place)
        const {ariaSelected, ariaChecked, id, role} = element
        return {
          selector: `[data-walk="${place}"]`,
          role: role ?? 'button',
          id: `${id} ${element.dataset.testid ?? ''}`,
          text: getText(element),
          isChosen: ariaSelected === 'true' || ariaChecked === 'true',
        }
      }),
    text: all(plugin, '[dir=auto]').map(getText).join('\n'),
    price: all(plugin, '[data-testid=payPrice]').map(getText).at(-1) ?? '',
  }
}
