/** Does nothing, as phones don't press the element below the finger at the end of a swipe. */
export const suppressClick = () => {}
