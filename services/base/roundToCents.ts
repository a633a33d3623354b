/** An amount to the cent, from a number or its text. What is no number stays NaN. */
export const roundToCents = (amount: unknown): number => Number(Number(amount).toFixed(2))
