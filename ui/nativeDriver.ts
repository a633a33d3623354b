/** Whether animations of transforms and opacity run outside the JavaScript thread. */
export const useNativeDriver = true
