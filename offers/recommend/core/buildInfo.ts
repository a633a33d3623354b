/**
 * Name, version and build of the plug-in for reports, host calls and analytics, which expect the misspelled `timestap`.
 */
export const buildInfo = {name: 'addservice-recommend-cn', version: '10.0.0.7', timestap: '061107'}
