/** Prefix of the messages in which `pageScript` reports a tapped link. */
const LINK_PREFIX = 'link:'

/**
 * Script to include in a page. Its `post` function sends a string to the app. It also reports tapped links to the app,
 * instead of letting them replace the page.
 */
export const pageScript = `
const post = text => window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*')
document.addEventListener('click', event => {
  const link = event.target.closest && event.target.closest('a[href]')
  if (!link) return
  event.preventDefault()
  post('${LINK_PREFIX}' + link.href)
})`

export function handlePageMessage(
  data: unknown,
  {onMessage, onLink}: {onMessage?: ((text: string) => void) | undefined; onLink?: ((url: string) => void) | undefined},
): void {
  if (typeof data !== 'string') return
  if (data.startsWith(LINK_PREFIX)) onLink?.(data.slice(LINK_PREFIX.length))
  else onMessage?.(data)
}
