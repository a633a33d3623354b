export const useNativeDriver = false
