import {toast} from '@app/ui/toast'
import {tellOfLoss, wasTold} from './request'

const NO_ANSWER = -1

/** Says that something has failed, unless the user knows: that the network is gone, or else what the page has to say. */
export function tellFailed(failure: unknown, text: string): void {
  if (wasTold(failure)) return
  if (Object(failure).code === NO_ANSWER) tellOfLoss()
  else toast.info(text)
}
