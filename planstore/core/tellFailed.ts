import {toast} from '@app/ui/toast'
import {wasTold} from './request'

/** Says in the page's words that something has failed, unless the user knows. */
export function tellFailed(failure: unknown, text: string): void {
  if (!wasTold(failure)) toast.info(text)
}
