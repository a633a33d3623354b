import {readFile} from 'node:fs/promises'
import {extname, join, resolve} from 'node:path'
import {build} from 'vite'

const types = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
}

/** What several pages share, in a few large files: each file more costs every frame that loads it. */
const output = {
  codeSplitting: {
    groups: [
      {name: 'initial', tags: ['$initial'], entriesAware: true},
      {name: 'shared', minShareCount: 2, entriesAware: true, entriesAwareMergeThreshold: 1_000_000},
    ],
  },
  // A page runs only what it imports, whatever else its files hold.
  strictExecutionOrder: true,
}

/** Bundles the pages with all that they load, and gives a function that answers a request with one of the files. */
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
    const file = join(folder, join('/', decodeURIComponent(path)))
    const content = types[extname(file)] && (await readFile(file).catch(() => undefined))
    if (!content) return false
    response.setHeader('content-type', types[extname(file)])
    // Their names change with what they hold. Without this each frame would load and compile all of it anew.
    if (path.startsWith('/assets/')) response.setHeader('cache-control', 'max-age=31536000, immutable')
    response.end(content)
    return true
  }
}
