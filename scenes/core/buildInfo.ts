/** Version for analytics events and the version label. */
export const buildInfo = {buildDate: '20260611070610', version: '10.0.0.12'}
