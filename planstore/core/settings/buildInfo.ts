/** Names the plug-in and its version in reports, host calls and analytics. */
export const buildInfo = {name: 'protect-rn', version: '10.0.0.12'}
