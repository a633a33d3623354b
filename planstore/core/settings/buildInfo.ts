/** Names the plug-in and its version in reports, host calls and analytics. Test versions also show the build. */
export const buildInfo = {name: 'protect-rn', version: '10.0.0.12', timestap: '061107'}
