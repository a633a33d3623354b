import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {track} from '../../../core/track'

/** Opens a task link of an answer and logs an analytics event. */
export function openLink(link: unknown, queryId: string): void {
  if (queryId) track({operateType: 'route', queryId})
  void parseTaskMode(link)
}
