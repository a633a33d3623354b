import {isMainland} from '@app/runtime/edition/edition'
import {ifAndroid} from '@app/runtime/phone/isAndroid'

/** Returns the parameters for recording a question, and the format to pass to the speech recognition. */
export function getRecordingFormat() {
  const oversea = ifAndroid(['mpeg', 'mpeg_4', 'mpeg'] as const, ['flac', 'flac', 'flac'] as const)
  const [AudioEncoding, OutputFormat, format] = isMainland() ? (['aac', 'aac', 'aac'] as const) : oversea
  return {
    /** Also used as the file extension. */
    format,
    parameters: {
      SampleRate: 16000,
      Channels: 1,
      AudioQuality: 'Low',
      AudioEncoding,
      OutputFormat,
      AudioEncodingBitRate: 32000,
      IncludeBase64: true,
    },
  }
}
