const order = ['entry', 'basic', 'plus', 'pro']

/** Grades as tabs, the smallest first; those that have no place among the four come before them. */
export const gradeTabs = (levels: readonly string[]): string[] =>
  levels.map(level => level.toLowerCase()).sort((one, other) => order.indexOf(one) - order.indexOf(other))
