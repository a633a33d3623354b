/** The brand's colour where it stays the same in light and dark. */
export const tintColor = '#F18D00'
