/** The password that the simulated host hands out and the simulated cloud expects. Runs in the browser, too. */
export const passwordOf = (user: string) => `password of ${user}`
