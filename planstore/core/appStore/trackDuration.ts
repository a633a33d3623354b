import {sendAjaxLog} from '../track/sendAjaxLog'

/** Logs how long a call of the host took, with its result as a code. */
export const trackDuration = (path: string, startedAt: number, code: number): void =>
  sendAjaxLog({request_consum: Date.now() - startedAt, url: path, base_url: path, config_url: path, code})
