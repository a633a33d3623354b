/** Version and build time, shown in test versions of the host app. */
export const buildInfo = {version: '1.0.1.1', buildDate: '20260422100931'}
