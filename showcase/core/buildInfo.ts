/** Version and build time of the plug-in. */
export const buildInfo = {version: '1.0.1.1', buildDate: '20260422100931'}
