import {deflateRawSync, deflateSync, gzipSync} from 'node:zlib'

const ways = {gzip: gzipSync, zlib: deflateSync, raw: deflateRawSync}
export type Packing = keyof typeof ways

/** Part of an answer that goes out as compressed text. */
export class Packed {
  constructor(
    readonly way: Packing,
    readonly data: unknown,
  ) {}

  pack(json: string): string {
    return ways[this.way](json).toString('base64')
  }
}
