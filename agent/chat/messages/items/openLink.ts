import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {track} from '../../../core/track'

/** Opens a task link of an answer. */
export function openLink(link: unknown, queryId: string): void {
  if (queryId) track({operateType: 'route', queryId})
  void parseTaskMode(link)
}
