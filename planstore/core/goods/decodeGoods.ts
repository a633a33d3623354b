import {recordOf} from '@app/runtime/read/recordOf'
import {fromBase64} from '@app/runtime/request/codec'
import {gunzipSync, inflateSync, strFromU8, unzlibSync} from 'fflate'
import {noteGoodsError} from './noteGoodsError'

/** Where an answer may hold its packed lists. */
const places = ['compressData', 'gzipData', 'gzip', 'compressedData', 'data', 'payload']
/** A shorter text in one of these places is something else. */
const SHORTEST = 17
const PREVIEW = 160

/** The lists of offers for several charge types, which the server may have packed. What can't be read comes back as it is. */
export function decodeGoods(answer: unknown): unknown {
  const packed = packedText(answer)
  if (!packed) return answer
  try {
    return JSON.parse(packed)
  } catch {
    // Then it is packed indeed.
  }
  try {
    return JSON.parse(unpack(fromBase64(packed.replace(/\s/g, ''))))
  } catch (failure) {
    noteGoodsError('Batch goods gzip: single-bundle base64 gzip decode failed', 'decodeGoods', failure, {
      vasGoodsLogTag: 'batchGoodsGzip',
      candidatePreview: packed.slice(0, PREVIEW),
      length: packed.length,
    })
    return answer
  }
}

function packedText(answer: unknown): string | undefined {
  if (typeof answer === 'string') return answer.trim()
  const record = recordOf(answer)
  if (!record || recordOf(record.data)) return undefined
  const held = places.map(place => record[place]).find(text => typeof text === 'string' && text.length >= SHORTEST)
  return (held as string | undefined)?.trim()
}

/** Gzip says what it is; zlib and raw deflate have to be tried. */
function unpack(bytes: Uint8Array): string {
  const isGzip = bytes[0] === 0x1f && bytes[1] === 0x8b
  if (isGzip) return strFromU8(gunzipSync(bytes))
  try {
    return strFromU8(unzlibSync(bytes))
  } catch {
    return strFromU8(inflateSync(bytes))
  }
}
