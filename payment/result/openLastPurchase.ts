import {toast} from '@app/ui/toast'
import {getPaymentInfo, savePaymentInfo} from '../core/lastPayment'
import {paymentText} from '../core/paymentText'
import {openResultPage} from './openResultPage'
import {isPaid, watchPurchase} from './watchPurchase'

const ONE_DAY = 24 * 60 * 60_000

/**
 * For every selling page, before it creates an order. The App Store may have charged for a purchase that it called failed,
 * or never spoke of again: true when that one was paid, or can't be asked about, and nothing more is to be sold. The user has
 * been led to its result, or told.
 */
export async function openLastPurchase(): Promise<boolean> {
  const last = await getPaymentInfo()
  if (!last?.openSince || Date.now() - last.openSince > ONE_DAY) return false
  const {config, orderInfo} = last
  const told = await watchPurchase(config, 1)
  if (told.status === 'fail') return false
  if (isPaid(told)) {
    await savePaymentInfo({config, orderInfo})
    openResultPage(config)
  } else toast.info(paymentText('error.operateFail'))
  return true
}
