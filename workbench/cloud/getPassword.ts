/**
 * Returns the password that the simulated host app reports and the simulated server expects. Must not use Node.js APIs,
 * because browsers run it, too.
 */
export const getPassword = (user: string) => `password of ${user}`
