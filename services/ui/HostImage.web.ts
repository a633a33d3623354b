/** Undefined because the simulated phone's images aren't encrypted. */
export const HostImage = undefined
