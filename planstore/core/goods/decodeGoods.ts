import {toRecord} from '@app/runtime/parse/toRecord'
import {fromBase64} from '@app/runtime/request/codec'
import {gunzipSync, inflateSync, strFromU8, unzlibSync} from 'fflate'
import {reportGoodsError} from './reportGoodsError'

/** Fields of a response that may contain the compressed lists. */
const compressedFields = ['compressData', 'gzipData', 'gzip', 'compressedData', 'data', 'payload']
/** Minimum length of compressed lists. A shorter string in one of these fields is something else. */
const MIN_LENGTH = 17

/**
 * Decodes the offer lists for several charge types, which the server may have compressed. Returns the response as is if
 * it can't be decoded.
 */
export function decodeGoods(response: unknown): unknown {
  const text = findCompressedText(response)
  if (!text) return response
  try {
    return JSON.parse(text)
  } catch {
    // It isn't plain JSON, so it must be compressed.
  }
  const candidatePreview = truncate(text, 160, `…(len=${text.length})`)
  try {
    const base64 = text.replace(/\s/g, '')
    return decompressJson(base64, candidatePreview)
  } catch (failure) {
    reportDecodeError('single-bundle base64 gzip decode failed', failure, {candidatePreview})
    return response
  }
}

function findCompressedText(response: unknown): string | undefined {
  if (typeof response === 'string') return response.trim()
  const record = toRecord(response)
  if (!record) return undefined
  const isDataDecoded = typeof record.data !== 'string' && toRecord(record.data) !== undefined
  if (isDataDecoded) return undefined
  const texts = compressedFields.map(name => record[name]).filter(value => typeof value === 'string')
  return texts.find(({length}) => length >= MIN_LENGTH)?.trim()
}

/** Decodes compressed JSON. If a step fails, logs it with what is known by then, and throws. */
function decompressJson(base64: string, candidatePreview: string): unknown {
  const source = {decodeMode: 'singleCandidate', candidatePreview}
  const bytes = runStep(() => fromBase64(base64), {
    error: 'Base64 decode failed (atob)',
    details: {reason: 'atob_threw', length: base64.length},
  })

  const header = Array.from(bytes.subarray(0, 8), byte => byte.toString(16).padStart(2, '0'))
  const isGzipMagic = header[0] === '1f' && header[1] === '8b'
  const json = runStep(() => inflate(bytes, isGzipMagic), {
    error: 'fflate decompress failed',
    details: {...source, isGzipMagic, byteLength: bytes.length, headHex: header.join(' ')},
  })

  return runStep(() => JSON.parse(json), {
    error: 'JSON parse failed after decompress',
    details: {...source, textPreview: truncate(json, 240), textLength: json.length},
  })
}

/**
 * Runs a step of the decoding, and logs why it failed. `decodeGoods` then logs that the response as a whole is
 * unreadable.
 */
function runStep<T>(step: () => T, {error, details}: {error: string; details: object}): T {
  try {
    return step()
  } catch (failure) {
    reportDecodeError(error, failure, details)
    // The error log skips an error that it already has, so throw a new one.
    throw new Error(`${error}: ${failure}`)
  }
}

/**
 * Decompresses gzip, zlib or raw deflate data. Only gzip has a distinctive header, so the other two have to be tried.
 */
function inflate(bytes: Uint8Array, isGzip: boolean): string {
  if (isGzip) return strFromU8(gunzipSync(bytes))
  try {
    return strFromU8(unzlibSync(bytes))
  } catch {
    return strFromU8(inflateSync(bytes))
  }
}

const truncate = (text: string, length: number, end = '…') =>
  text.length > length ? text.slice(0, length) + end : text

const reportDecodeError = (type: string, failure: unknown, details: object) =>
  reportGoodsError(`Batch goods gzip: ${type}`, 'decodeGoods', failure, {vasGoodsLogTag: 'batchGoodsGzip', ...details})
