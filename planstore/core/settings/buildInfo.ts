/** Name and version of the plug-in for error reports, host calls and analytics. Testers also see `timestap`. */
export const buildInfo = {name: 'protect-rn', version: '10.0.0.12', timestap: '061107'}
