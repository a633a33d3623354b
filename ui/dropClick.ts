/** Keeps the end of a swipe from pressing the element below the finger. Phones already do this by themselves. */
export const dropClick = () => {}
