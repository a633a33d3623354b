import {toText} from '../household/lookup'
import type {Methods} from '../types'
import type {DeliveryMode, Ledger} from './createLedger'

/** Name of the goods that the simulated App Store lets users change each subscription to. */
const NEW_SUBSCRIPTION_NAME = 'Plus, 1 month, 1 camera'

/** Creates the methods by which the simulated phone and tests read and control orders. Plug-ins never call them. */
export function createLedgerMethods(ledger: Ledger): Methods {
  /** Returns the orders without those of the sample data. */
  const getLedgerView = () => ({
    delivery: ledger.delivery,
    orders: ledger.orders
      .filter(({isSample}) => !isSample)
      .map(order => ({...order, goods: ledger.shelf[order.goodsId]?.name ?? order.goodsId})),
  })

  return {
    'workbench.ledger.Get': getLedgerView,
    'workbench.ledger.Set': ({delivery}) => {
      ledger.delivery = delivery as DeliveryMode
      return getLedgerView()
    },
    'workbench.ledger.Pay': ({orderNo, transactionId, delivery}) =>
      ledger.pay(orderNo, toText(transactionId), delivery as DeliveryMode | undefined),
    'workbench.ledger.Subscriptions': () => {
      const newGoodsId = Object.keys(ledger.shelf).find(id => {
        const goods = ledger.shelf[id]
        return goods?.renews && goods.name === NEW_SUBSCRIPTION_NAME
      })
      return ledger.subscriptions().map(({orderNo}) => ({orderNo, goodsId: newGoodsId}))
    },
    'workbench.ledger.Resubscribe': ({orderNo, goodsId}) => ledger.resubscribe(orderNo, toText(goodsId)),
    'workbench.ledger.Cancel': ({orderNo}) => {
      ledger.cancel(orderNo)
      return getLedgerView()
    },
  }
}
