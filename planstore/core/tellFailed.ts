import {toast} from '@app/ui/toast'
import {isLost, tellOfLoss, tellOfRefusal, wasTold} from './request'

/** Says that something has failed, unless the user knows: why, where that is known, or else what the page has to say. */
export function tellFailed(failure: unknown, text: string): void {
  if (wasTold(failure)) return
  if (isLost(failure)) tellOfLoss()
  else if (!tellOfRefusal(Object(failure).code)) toast.info(text)
}
