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
      rolldownOptions: {input: pages.map(page => resolve(root, page))},
    },
  })
  return async (path, response) => {
    const file = join(folder, join('/', decodeURIComponent(path)))
    const content = types[extname(file)] && (await readFile(file).catch(() => undefined))
    if (!content) return false
    response.setHeader('content-type', types[extname(file)])
    response.end(content)
    return true
  }
}
