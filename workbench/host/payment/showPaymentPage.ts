import type {Phone} from '../createPhone'
import type {Fields} from '../types'

interface PaymentPage {
  title: string
  /** Details of the payment, as shown on the page. */
  params: Fields
  /** What the user can do on the page, by button label. */
  choices: Record<string, () => unknown>
}

/** Shows a payment provider's page. Each of its buttons closes the page and runs its choice. */
export function showPaymentPage(phone: Phone, {title, params, choices}: PaymentPage): void {
  const buttons = Object.entries(choices).map(([label, act]) => ({
    label,
    choose() {
      phone.close(page.key)
      void act()
    },
  }))
  const page = phone.showHostPage(title, params, buttons)
}
