export type Packing = 'gzip' | 'zlib' | 'raw'

/** Part of a response that is sent as compressed, Base64-encoded text. */
export class Packed {
  constructor(
    readonly way: Packing,
    readonly data: unknown,
  ) {}
}
