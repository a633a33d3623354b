import {toast} from '@app/ui/toast'
import {isLost, tellOfLoss, tellOfRefusal, wasTold} from './request'

/**
 * Tells the user why something failed, or shows `text` if the reason is unknown. Does nothing if the user has already
 * seen a message.
 */
export function tellFailed(failure: unknown, text: string): void {
  if (wasTold(failure)) return
  if (isLost(failure)) tellOfLoss()
  else if (!tellOfRefusal(Object(failure).code)) toast.info(text)
}
