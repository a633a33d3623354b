/** How a page that holds `pageScript` tells of a tapped link. */
const LINK = 'link:'

/**
 * For a page's own script: `post` sends a text to the app, and a tapped link goes there too instead of loading in place of
 * the page.
 */
export const pageScript = `
const post = text => window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*')
document.addEventListener('click', event => {
  const link = event.target.closest && event.target.closest('a[href]')
  if (!link) return
  event.preventDefault()
  post('${LINK}' + link.href)
})`

export function readPageMessage(
  data: unknown,
  {onMessage, onLink}: {onMessage?: ((text: string) => void) | undefined; onLink?: ((url: string) => void) | undefined},
): void {
  if (typeof data !== 'string') return
  if (data.startsWith(LINK)) onLink?.(data.slice(LINK.length))
  else onMessage?.(data)
}
