import {toBase64} from '@app/runtime/request/codec'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {deflateSync, gzipSync, strToU8, zlibSync} from 'fflate'
import {expect, test} from 'vitest'
import {decodeGoods} from './decodeGoods'

const lists = {vipStrategy: {goodItems: [{goodsId: 101}]}}
const json = JSON.stringify(lists)
const errorPage = '<html>\nUnavailable\n</html>'

test.each([
  ['JSON as the whole response', json],
  ['JSON in a field for compressed data', {compressData: json}],
  ['JSON in `data`', {data: json}],
  ['JSON next to empty `data`', {data: null, compressData: json}],
  ['gzip data', {compressData: toBase64(gzipSync(strToU8(json)))}],
  ['raw deflate data', {compressData: toBase64(deflateSync(strToU8(json)))}],
  ['zlib data with line breaks', {gzip: toBase64(zlibSync(strToU8(json))).replace(/.{20}/g, '$&\n')}],
])('decodes %s', (_format, response) => {
  expect(decodeGoods(response)).toEqual(lists)
})

test.each([
  ['plain lists', lists],
  ['plain lists in `data`', {data: lists}],
  ['unreadable data', {compressData: errorPage}],
  ['an empty response', null],
])('returns %s unchanged', (_case, response) => {
  expect(decodeGoods(response)).toEqual(response)
})

test.each([
  [
    'invalid Base64',
    errorPage,
    // The logged length excludes whitespace.
    {vasGoodsErrorType: 'Batch goods gzip: Base64 decode failed (atob)', length: '<html>Unavailable</html>'.length},
  ],
  [
    'compressed text that is not JSON',
    toBase64(gzipSync(strToU8('not JSON'))),
    {vasGoodsErrorType: 'Batch goods gzip: JSON parse failed after decompress', textPreview: 'not JSON'},
  ],
])('logs the failed step, then the decoding as a whole: %s', (_case, response, failedStep) => {
  const phone = simulatePhone()
  decodeGoods(response)
  const logs = phone.records().map(({error_message}) => JSON.parse(String(error_message)))
  const failedDecoding = {vasGoodsErrorType: 'Batch goods gzip: single-bundle base64 gzip decode failed'}
  expect(logs).toMatchObject([failedStep, failedDecoding])
})
