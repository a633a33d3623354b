import {readFile} from 'node:fs/promises'
import {extname, join, resolve} from 'node:path'
import {build} from 'vite'

const contentTypes = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
}

/**
 * Output options that put shared code into a few large files, because every extra file slows down each frame.
 * `entriesAware` separates code that is needed by different pages or lazily loaded modules.
 */
const output = {
  codeSplitting: {
    groups: [
      // Code that a page runs at its start.
      {name: 'initial', tags: ['$initial'], entriesAware: true},
      // Code that at least two lazily loaded modules need. Small files are merged into larger ones.
      {name: 'shared', minShareCount: 2, entriesAware: true, entriesAwareMergeThreshold: 1_000_000},
    ],
  },
  // Without this, a page would run all modules in its files, including those that only other pages import.
  strictExecutionOrder: true,
}

/** Bundles the pages and returns a request handler for the files, which returns false if no file matches. */
export async function bundlePages(root, pages) {
  const folder = resolve(root, 'node_modules/.vite/pages')
  await build({
    configFile: resolve(root, 'vite.config.mts'),
    mode: 'development',
    logLevel: 'error',
    build: {
      outDir: folder,
      emptyOutDir: true,
      minify: false,
      rolldownOptions: {input: pages.map(page => resolve(root, page)), output},
    },
  })
  return async (path, response) => {
    // Joined to the root, a path can't lead out of the folder with "..".
    const safePath = join('/', decodeURIComponent(path))
    const contentType = contentTypes[extname(safePath)]
    if (!contentType) return false
    const content = await readFile(join(folder, safePath)).catch(() => undefined)
    if (!content) return false
    response.setHeader('content-type', contentType)
    // Names contain a content hash, so cache the files forever. Otherwise each frame would load and compile them again.
    if (path.startsWith('/assets/')) response.setHeader('cache-control', 'max-age=31536000, immutable')
    response.end(content)
    return true
  }
}
