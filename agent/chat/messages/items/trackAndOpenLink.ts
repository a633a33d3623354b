import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {track} from '../../../core/track'

/** Opens a task link of an answer, and tracks the tap if the answer has a query ID. */
export function trackAndOpenLink(link: unknown, queryId: string): void {
  if (queryId) track({operateType: 'route', queryId})
  void parseTaskMode(link)
}
