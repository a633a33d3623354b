/** The simulated phone's pictures are open. */
export const HostPicture = undefined
