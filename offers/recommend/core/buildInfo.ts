/** Names the plug-in, its version and its build in reports, host calls and analytics, which know the misspelt name. */
export const buildInfo = {name: 'addservice-recommend-cn', version: '10.0.0.7', timestap: '061107'}
