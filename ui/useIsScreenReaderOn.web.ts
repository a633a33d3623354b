/** Always false, because browsers don't report whether a screen reader is on. */
export const useIsScreenReaderOn = () => false
