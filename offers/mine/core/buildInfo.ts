/**
 * Name and build of the plug-in for reports, host calls and analytics. Analytics expects the misspelled key `timestap`.
 */
export const buildInfo = {name: 'MyVasRecommend', version: '10.0.0.12', timestap: '061107'}
