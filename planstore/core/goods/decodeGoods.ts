import {toRecord} from '@app/runtime/parse/toRecord'
import {fromBase64} from '@app/runtime/request/codec'
import {gunzipSync, inflateSync, strFromU8, unzlibSync} from 'fflate'
import {reportGoodsError} from './reportGoodsError'

/** Fields of a response that may contain the compressed lists. */
const compressedFields = ['compressData', 'gzipData', 'gzip', 'compressedData', 'data', 'payload']
/** Minimum length of compressed lists. A shorter string in one of these fields is something else. */
const MIN_LENGTH = 17

const reportDecodeError = (type: string, failure: unknown, details: object) =>
  reportGoodsError(`Batch goods gzip: ${type}`, 'decodeGoods', failure, {vasGoodsLogTag: 'batchGoodsGzip', ...details})

const truncate = (text: string, length: number, end = '…') =>
  text.length > length ? text.slice(0, length) + end : text

/** Runs one step of the decoding, and logs a failure with the given details. */
function step<T>(type: string, details: object, work: () => T): T {
  try {
    return work()
  } catch (failure) {
    reportDecodeError(type, failure, details)
    // Errors that were already logged are skipped, so throw a new one for the caller to log.
    throw new Error(`${type}: ${failure}`)
  }
}

/**
 * Decodes the offer lists for several charge types, which the server may have compressed. Returns the response as is if
 * it can't be decoded.
 */
export function decodeGoods(answer: unknown): unknown {
  const packed = findCompressedText(answer)
  if (!packed) return answer
  try {
    return JSON.parse(packed)
  } catch {
    // It isn't plain JSON, so it must be compressed.
  }
  const candidatePreview = truncate(packed, 160, `…(len=${packed.length})`)
  try {
    return unpack(packed.replace(/\s/g, ''), {decodeMode: 'singleCandidate', candidatePreview})
  } catch (failure) {
    reportDecodeError('single-bundle base64 gzip decode failed', failure, {candidatePreview})
    return answer
  }
}

function findCompressedText(answer: unknown): string | undefined {
  if (typeof answer === 'string') return answer.trim()
  const record = toRecord(answer)
  if (!record || (typeof record.data !== 'string' && toRecord(record.data))) return undefined
  const packed = compressedFields
    .map(place => record[place])
    .find(text => typeof text === 'string' && text.length >= MIN_LENGTH)
  return (packed as string | undefined)?.trim()
}

function unpack(packed: string, about: object): unknown {
  const {length} = packed
  const bytes = step('Base64 decode failed (atob)', {reason: 'atob_threw', length}, () => fromBase64(packed))
  const head = Array.from(bytes.subarray(0, 8), byte => byte.toString(16).padStart(2, '0'))
  const isGzipMagic = head[0] === '1f' && head[1] === '8b'
  const found = {...about, isGzipMagic, byteLength: bytes.length, headHex: head.join(' ')}
  const text = step('fflate decompress failed', found, () => inflate(bytes, isGzipMagic))
  const read = {...about, textPreview: truncate(text, 240), textLength: text.length}
  return step('JSON parse failed after decompress', read, () => JSON.parse(text))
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
