import {ActivityIndicator, type ActivityIndicatorProps} from 'react-native'

/** The platform's native spinner. */
export const UIActivityIndicator = (props: ActivityIndicatorProps) => <ActivityIndicator color="#8F8F8F" {...props} />
