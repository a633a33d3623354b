import type {Delivery, Order} from '../../cloud/payment/createLedger'
import type {Phone} from '../createPhone'

export interface LedgerView {
  delivery: Delivery
  orders: (Order & {goods: string})[]
}

const ask = async (phone: Phone, method: string, data?: object) =>
  (await phone.askCloud(`workbench.ledger.${method}`, data)) as LedgerView

export const readLedger = (phone: Phone) => ask(phone, 'Get')
export const setDelivery = (phone: Phone, delivery: Delivery) => ask(phone, 'Set', {delivery})
export const cancelOrder = (phone: Phone, orderNo: string) => ask(phone, 'Cancel', {orderNo})

/**
 * Charges an order as a payment provider does, and reports the payment to the server under a new transaction ID.
 * Returns the order's transaction ID.
 */
export async function charge(phone: Phone, orderNo: string, delivery?: Delivery): Promise<string> {
  const transactionId = `txn-${orderNo}-${Date.now()}`
  const order = await phone.askCloud('workbench.ledger.Pay', {orderNo, transactionId, delivery})
  return (order as Order | null)?.transactionId ?? transactionId
}
