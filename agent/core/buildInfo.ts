/** Commit and date of the build. `tools/bundle.mjs` replaces these placeholders, which mark unversioned builds. */
export const buildInfo = {version: 'commitid', buildDate: 'commitdate'}
