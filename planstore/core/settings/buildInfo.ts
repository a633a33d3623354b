/**
 * Name and version of the plug-in for error reports, host calls and analytics. Test versions also display the build.
 */
export const buildInfo = {name: 'protect-rn', version: '10.0.0.12', timestap: '061107'}
