import {Linking} from 'react-native'

export const notInstalled = 'not install App'

/** Whether the phone has an app for a link such as "momo://". A question that fails counts as no. */
export const hasAppFor = (link: string): Promise<boolean> => Linking.canOpenURL(link).catch(() => false)
