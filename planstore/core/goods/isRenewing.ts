/** Whether a plan renews. The server sends the flag as 1, true or "renew". */
export const isRenewing = (flag: unknown): boolean => ['1', 'true', 'renew'].includes(String(flag))
