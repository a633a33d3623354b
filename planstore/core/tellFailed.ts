import {toast} from '@app/ui/toast'
import {tellOfLoss, tellOfRefusal, wasTold} from './request'

const NO_ANSWER = -1

/** Says that something has failed, unless the user knows: why, where that is known, or else what the page has to say. */
export function tellFailed(failure: unknown, text: string): void {
  if (wasTold(failure)) return
  const {code} = Object(failure)
  if (code === NO_ANSWER) tellOfLoss()
  else if (!tellOfRefusal(code)) toast.info(text)
}
