import {expect, test} from 'vitest'
import {fileName} from './fileName'

test.each([
  ['report.pdf', 'https://h/x', 'report.pdf'],
  ['Quick guide', 'https://h/a.b/x.PDF?y=z.doc', 'Quick guide.pdf'],
  ['Quick guide', 'https://h/x', 'Quick guide'],
  ['', 'https://h/manual.docx?v=1', 'manual.docx'],
  ['../../databases/app.db', 'https://h/x', 'app.db'],
  ['..\\evil\u0000.sh', 'https://h/x', 'evil.sh'],
  ['..', 'https://h/../..', expect.stringMatching(/^download_\d+$/)],
])('%j from %s is stored as %s', (offered, address, stored) => expect(fileName(offered, address)).toEqual(stored))
