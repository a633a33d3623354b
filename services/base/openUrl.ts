import {reportError} from '@app/runtime/errors/reportError'
import {resolveServiceLink} from './resolveServiceLink'
import {showOpenFailure} from './showOpenFailure'

/** Host calls that open links. Each plug-in has its own, because their paths differ. */
export interface LinkOpeners {
  /** Sends a host call with the path exactly as given. */
  postNative(path: string): Promise<unknown>
  openWebContainer(page: {url: string}): Promise<unknown>
}

/**
 * Opens a service's link with additional parameters. Never throws. An empty link is only logged, and the user gets a
 * message if the page can't be opened.
 */
export function openUrl(
  link: unknown,
  extra: Record<string, unknown>,
  {postNative, openWebContainer}: LinkOpeners,
): void {
  if (typeof link !== 'string' || !link.trim()) {
    reportError(new Error('The service link is empty'))
    return
  }
  const target = resolveServiceLink(link, extra)
  const opened = 'url' in target ? openWebContainer(target) : postNative(target.path)
  opened.catch(showOpenFailure)
}
