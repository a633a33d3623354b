/** Undefined because the simulated phone's images aren't encrypted. */
export const HostPicture = undefined
