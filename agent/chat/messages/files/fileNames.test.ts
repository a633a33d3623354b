import {expect, test} from 'vitest'
import {generateFileName} from './fileNames'

const manualUrl = 'https://h.example/files/manual.pdf?v=1.2'

test.each([
  ['its own name', {name: 'report.pdf', url: manualUrl, fileName: 'report.pdf'}],
  [
    'its own name plus the extension in the URL',
    {name: 'Quick guide', url: 'https://h.example/v1.2/guide.PDF?from=index.html', fileName: 'Quick guide.pdf'},
  ],
  ['the name in the URL if it has none', {name: '', url: manualUrl, fileName: 'manual.pdf'}],
  ['its own name without folders', {name: '../../databases/app.db', url: manualUrl, fileName: 'app.db'}],
  [
    'its own name without backslashes or control characters',
    {name: '..\\evil\u0000.sh', url: manualUrl, fileName: 'evil.sh'},
  ],
  [
    'a generated name if neither it nor the URL has a valid one',
    {name: '..', url: 'https://h.example/..', fileName: expect.stringMatching(/^download_\d+\.bin$/)},
  ],
])('stores a file under %s', (_case, {name, url, fileName}) => {
  expect(generateFileName(url, name)).toEqual(fileName)
})
