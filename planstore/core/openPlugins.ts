import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {startModule} from './bridge'

interface OrdersPage {
  /** Order to show. Without it, the page lists all orders. */
  orderNo?: string
  enter_from?: string
  bundleVersion?: string
  sourceType?: string
}

/** Opens one order, or the list of orders, in the plug-in for orders. */
export function openOrders({orderNo, enter_from, bundleVersion, sourceType}: OrdersPage = {}): void {
  const ext = JSON.stringify({orderNo, enter_from, sourceType})
  const mn = orderNo ? 'VasOrderDetail' : 'VasOrderList'
  startModule({mk: 'vas-order-oversea', mn, ext, extendParam: ext, bundleVersion}).catch(showOpenFailure)
}

/** Opens the plug-in that inspects a camera's health. */
export function openInspection(routeName: string, params: object = {}): void {
  startModule({mk: 'inspection-cn', mn: 'InspectionIndex', ext: {...params, routeName}}).catch(showOpenFailure)
}
