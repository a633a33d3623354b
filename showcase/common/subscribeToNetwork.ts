import NetInfo from '@react-native-community/netinfo'

// By default, NetInfo on iOS keeps requesting a Google URL to check whether the internet can be reached. Turned off,
// because only the connection type is needed.
NetInfo.configure({reachabilityShouldRun: () => false})

/** Calls the listener with the current network state and after each change. Returns a function that unsubscribes it. */
export const subscribeToNetwork = NetInfo.addEventListener
