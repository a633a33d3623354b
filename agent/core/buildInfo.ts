/** Written in when a release is built; these texts mark a build without a stamp. */
export const buildInfo = {version: 'commitid', buildDate: 'commitdate'}
