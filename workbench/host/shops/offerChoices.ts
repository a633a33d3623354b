import type {Phone} from '../createPhone'
import type {Fields} from '../types'

/** Draws a store's page with what a person can press. It closes at the first press; closed otherwise, nothing happens. */
export function offerChoices(
  phone: Phone,
  title: string,
  params: Fields,
  choices: Record<string, () => unknown>,
): void {
  const page = phone.showHostPage(
    title,
    params,
    Object.entries(choices).map(([label, act]) => ({
      label,
      choose() {
        phone.close(page.key)
        void act()
      },
    })),
  )
}
