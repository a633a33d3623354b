export type Packing = 'gzip' | 'zlib' | 'raw'

/** Part of an answer that goes out as compressed text. */
export class Packed {
  constructor(
    readonly way: Packing,
    readonly data: unknown,
  ) {}
}
