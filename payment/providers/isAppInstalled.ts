import {Linking} from 'react-native'

/** Whether an app is installed that opens links such as "momo://". False if the check fails. */
export const isAppInstalled = (link: string): Promise<boolean> => Linking.canOpenURL(link).catch(() => false)
