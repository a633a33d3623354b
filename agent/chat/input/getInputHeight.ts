export const MIN_INPUT_HEIGHT = 38
export const MAX_INPUT_HEIGHT = 110

/** Returns the height of the input field. `textHeight` includes the padding above and below the text. */
export const getInputHeight = (textHeight: number): number =>
  Math.min(MAX_INPUT_HEIGHT, Math.max(MIN_INPUT_HEIGHT, textHeight))
