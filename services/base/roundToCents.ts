/** Rounds an amount to the cent. Accepts numeric strings, and may return NaN for other values. */
export const roundToCents = (amount: unknown): number => Number(Number(amount).toFixed(2))
