/** What can be pressed in front of the user: marked in the page, so that a walk finds it again. */
export interface Thing {
  mark: string
  role: string
  id: string
  text: string
  isChosen: boolean
}

export interface View {
  /** Buttons of a page of the app itself, such as a store's. */
  host: string[]
  /** Of the plug-in's page, with the sheets over it. */
  things: Thing[]
  text: string
  /** What stands there to be paid. */
  price: string
}

/** Runs in the phone's page: what a person sees by now. It stands alone, since only its own text gets there. */
export function lookAround(): View {
  // As it is drawn, with its lines.
  // biome-ignore lint/performance/useDomNodeTextContent: a card's lines stand apart
  const textOf = (element: HTMLElement) => element.innerText.trim()
  const isInFront = (element: Element) => {
    const {x, y, width, height} = element.getBoundingClientRect()
    const hit = element.ownerDocument.elementFromPoint(x + width / 2, y + height / 2)
    return width > 0 && hit !== null && (element.contains(hit) || hit.contains(element))
  }
  const all = (place: ParentNode | null | undefined, selector: string) =>
    [...(place?.querySelectorAll<HTMLElement>(selector) ?? [])].filter(isInFront)
  const host = all(document.querySelector('.host-page:last-of-type'), 'button').map(textOf)
  const plugin = [...document.querySelectorAll('iframe')].at(-1)?.contentDocument?.body
  for (const marked of plugin?.querySelectorAll<HTMLElement>('[data-walk]') ?? []) delete marked.dataset.walk
  const pressable = '[role=button], [role=tab], [role=radio], [role=checkbox], [role=switch], button'
  return {
    host,
    things: all(plugin, pressable)
      .filter(({ariaDisabled}) => ariaDisabled !== 'true')
      .map((element, place) => {
        element.dataset.walk = String(place)
        const {ariaSelected, ariaChecked, id, role} = element
        return {
          mark: `[data-walk="${place}"]`,
          role: role ?? 'button',
          id: `${id} ${element.dataset.testid ?? ''}`,
          text: textOf(element),
          isChosen: ariaSelected === 'true' || ariaChecked === 'true',
        }
      }),
    text: all(plugin, '[dir=auto]').map(textOf).join('\n'),
    price: all(plugin, '[data-testid=payPrice]').map(textOf).at(-1) ?? '',
  }
}
