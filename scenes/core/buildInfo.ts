/** The version that the analytics and the version label name. */
export const buildInfo = {buildDate: '20260611070610', version: '10.0.0.12'}
