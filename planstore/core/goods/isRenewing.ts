/** Servers write the flag of a plan that renews as 1, true or "renew". */
export const isRenewing = (flag: unknown): boolean => ['1', 'true', 'renew'].includes(String(flag))
