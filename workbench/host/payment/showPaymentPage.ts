import type {Phone} from '../createPhone'
import type {Fields} from '../types'

/** Shows a payment provider's page with one button per choice. A button closes the page and runs its choice. */
export function showPaymentPage(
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
