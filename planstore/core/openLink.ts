import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {Linking} from 'react-native'
import {openWebContainer} from './bridge'

/**
 * Opens a link from the server's texts and images. Phone numbers, which iOS turns into links, and email addresses open
 * in the phone's own apps.
 */
export function openLink(url: string): void {
  const isForPhoneApp = /^(tel|mailto):/i.test(url)
  const opening = isForPhoneApp ? Linking.openURL(url) : openWebContainer({url})
  opening.catch(showOpenFailure)
}
