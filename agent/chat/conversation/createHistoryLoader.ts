import {Toast} from '@app/kits/agent/Toast'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {toRecords} from '@app/runtime/parse/toRecords'
import {serverNow} from '@app/runtime/request/requestTime'
import type {AgentHistoryRecord} from '../../core/serverTypes'
import {QueryHistory} from '../../core/services/chatServices'
import {isBusy} from './chatReducer'
import type {ChatStore} from './createChatStore'
import type {Entry} from './entries'
import {parseHistoryEntry} from './parseHistoryEntry'
import {showServerFailure} from './showServerFailure'

/** `button` and `footer` are taps on the two places that offer history, `scroll` is the list reaching its end. */
export type HistoryTrigger = 'button' | 'footer' | 'scroll'

export interface HistoryLoader {
  /**
   * Loads the next page of earlier conversations, unless it is loading already or can't load now. Returns whether the
   * user has earlier conversations at all, and false if that isn't known yet.
   */
  load(trigger: HistoryTrigger): boolean
  /** Ignores the response to a pending request. The caller then clears the chat, which also ends its loading state. */
  cancel(): void
}

/** Loads earlier conversations into a chat, one page at a time. */
export function createHistoryLoader({getState, dispatch}: ChatStore): HistoryLoader {
  let cancelCount = 0

  async function requestPage(trigger: HistoryTrigger) {
    const cancelCountAtStart = cancelCount
    const isCanceled = () => cancelCount !== cancelCountAtStart
    dispatch({type: 'historyAsked'})
    try {
      const response = await QueryHistory(getState().history.cursor)
      if (isCanceled()) return
      const {data, hasNext, nextCursorId} = response ?? {}
      const entries = toRecords<AgentHistoryRecord>(data)
        .map(parseHistoryEntry)
        .filter((entry): entry is Entry => entry !== undefined)
      dispatch({type: 'historyCame', at: serverNow(), entries, more: Boolean(hasNext), cursor: nextCursorId})
    } catch (failure) {
      reportError(failure)
      if (isCanceled()) return
      showServerFailure(getState())
      dispatch({type: 'historyFailed', tapped: trigger !== 'scroll'})
    }
  }

  function loadNextPage(trigger: HistoryTrigger) {
    const {history, online} = getState()
    if (history.loading) return
    if (trigger === 'scroll') {
      const canLoadMore = history.scrolled && history.more && !isBusy(getState())
      if (!canLoadMore) return
      if (!online) {
        Toast.info(t('no_available_network'))
        return
      }
    }
    // After a tap on the footer, the following pages load automatically, as after the user has scrolled.
    if (trigger === 'footer') dispatch({type: 'scrolled'})
    void requestPage(trigger)
  }

  function showNoHistory() {
    const {chatId, online} = getState()
    // Without a chat ID, it is unknown whether there is any history, so report a failure.
    if (chatId) Toast.info(t('ai_agent_no_historical_dialogue'))
    else showServerFailure({online})
  }

  return {
    load(trigger) {
      const {exists} = getState().history
      if (exists) loadNextPage(trigger)
      else if (trigger !== 'scroll') showNoHistory()
      return exists
    },
    cancel() {
      cancelCount += 1
    },
  }
}
