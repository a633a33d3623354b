/** Commit and date of the build. `tools/bundle.mjs` replaces these placeholders. */
export const buildInfo = {version: 'commitid', buildDate: 'commitdate'}
