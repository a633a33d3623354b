/** Returns the old data if the new data is equal, so that nothing re-renders. */
export const keepIfEqual = <T>(old: T, next: T): T => (JSON.stringify(old) === JSON.stringify(next) ? old : next)
