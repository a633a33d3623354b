export type CompressionFormat = 'gzip' | 'zlib' | 'raw'

/** Part of a response that is sent as compressed, Base64-encoded text. */
export class CompressedData {
  constructor(
    readonly format: CompressionFormat,
    readonly data: unknown,
  ) {}
}
