/** A browser doesn't tell. */
export const useScreenReader = () => false
