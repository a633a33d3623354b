/** Whether animations of transforms and opacity run outside the script thread. */
export const useNativeDriver = true
