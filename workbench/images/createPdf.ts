/** Creates a one-page PDF with this title. `paddingLength` characters make it as large as a real document. */
export function createPdf(title: string, paddingLength = 300_000): Buffer {
  const plainTitle = title.replace(/[^ \w.-]/g, ' ')
  const text = `BT /F1 28 Tf 60 720 Td (${plainTitle}) Tj 0 -40 Td /F1 14 Tf (A sample from the simulated phone.) Tj ET`
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  let body = `%PDF-1.4\n%${'.'.repeat(paddingLength)}\n`
  const size = objects.length + 1
  let table = `xref\n0 ${size}\n0000000000 65535 f \n`
  for (const [index, object] of objects.entries()) {
    const byteOffset = String(body.length).padStart(10, '0')
    table += `${byteOffset} 00000 n \n`
    body += `${index + 1} 0 obj${object}endobj\n`
  }
  return Buffer.from(`${body}${table}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF`)
}
