/** Keeps the end of a swipe from pressing what lies under it. Phones do so by themselves. */
export const dropClick = () => {}
