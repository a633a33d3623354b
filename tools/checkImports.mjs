// Biome holds the rules between top folders by their package names; this refuses relative imports that slip past them.
import {execFileSync} from 'node:child_process'
import {existsSync, readFileSync} from 'node:fs'
import {join, relative} from 'node:path'

const {workspaces} = JSON.parse(readFileSync('package.json', 'utf8'))
const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', ...workspaces], {encoding: 'utf8'})
const leaks = files
  .split('\n')
  .filter(file => /\.tsx?$/.test(file) && existsSync(file))
  .flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from|import\(?)\s*'(\.[^']*)'/g)]
      .map(([, path]) => [file, path, relative('.', join(file, '..', path))])
      .filter(([, , target]) => target.split('/')[0] !== file.split('/')[0]),
  )
for (const [file, path] of leaks) console.error(`${file}: '${path}' leaves its top folder; import it as @app/…`)
process.exit(leaks.length ? 1 : 0)
