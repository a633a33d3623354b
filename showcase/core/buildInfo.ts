/** Version and time of this build, as a test version of the app shows them. */
export const buildInfo = {version: '1.0.1.1', buildDate: '20260422100931'}
