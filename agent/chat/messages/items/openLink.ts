import {parseTaskMode} from '../../../core/links/parseTaskMode'
import {track} from '../../../core/track'

/** Follows a task link of an answer and records that the user went there. */
export function openLink(link: unknown, queryId: string): void {
  if (queryId) track({operateType: 'route', queryId})
  void parseTaskMode(link)
}
