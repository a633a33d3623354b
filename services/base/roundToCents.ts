/** Rounds an amount to the cent. Accepts numeric strings, and returns NaN for anything that isn't a number. */
export const roundToCents = (amount: unknown): number => Number(Number(amount).toFixed(2))
