/** Returns the password that the simulated host provides and the simulated server expects. Also runs in browsers. */
export const passwordOf = (user: string) => `password of ${user}`
