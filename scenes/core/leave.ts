import {reportError} from '@app/runtime/errors/reportError'
import {exitApp} from './bridge'

interface Stack {
  canGoBack(): boolean
  goBack(): void
}

/** Goes back one screen; from the first one the host closes the container. */
export function leave(navigation: Stack): void {
  if (navigation.canGoBack()) navigation.goBack()
  else exitApp().catch(reportError)
}
