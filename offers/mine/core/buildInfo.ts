/**
 * Identifies the plug-in and its build in reports, host calls and analytics, which expects the misspelled key
 * `timestap`.
 */
export const buildInfo = {name: 'MyVasRecommend', version: '10.0.0.12', timestap: '061107'}
