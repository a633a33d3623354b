/**
 * Commit and commit date of the build, inserted by `tools/bundle.mjs`. These placeholders mark a build without them.
 */
export const buildInfo = {version: 'commitid', buildDate: 'commitdate'}
