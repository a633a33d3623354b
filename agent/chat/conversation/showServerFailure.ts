import {Toast} from '@app/kits/agent/Toast'
import {t} from '@app/runtime/i18n/t'
import type {ChatState} from './entries'

/** Tells the user that a request failed, because of the network or the server. */
export const showServerFailure = ({online}: Pick<ChatState, 'online'>): void =>
  Toast.info(t(online ? 'common_server_side_error' : 'no_available_network'))
