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

/** A store takes the money and tells the makers' cloud. Each of its purchases has a transaction of its own. */
export async function charge(phone: Phone, orderNo: string, delivery?: Delivery): Promise<string> {
  const transactionId = `txn-${orderNo}-${Date.now()}`
  const order = await phone.askCloud('workbench.ledger.Pay', {orderNo, transactionId, delivery})
  return (order as Order | null)?.transactionId ?? transactionId
}
