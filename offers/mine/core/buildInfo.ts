/** Names the plug-in, its version and its build in reports, host calls and analytics, which know the misspelt name. */
export const buildInfo = {name: 'MyVasRecommend', version: '10.0.0.12', timestap: '061107'}
