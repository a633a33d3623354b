import {isMainland} from '@app/runtime/edition/edition'
import {isAndroid} from '@app/runtime/phone/isAndroid'

/** Returns the parameters for recording a question, and the format to pass to the speech recognition. */
export function getRecordingFormat() {
  const {format, AudioEncoding, OutputFormat} = chooseFormat()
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

function chooseFormat() {
  if (isMainland()) return {format: 'aac', AudioEncoding: 'aac', OutputFormat: 'aac'}
  // For "mpeg", the host app records AAC, because Android's default, `AMR_NB`, only has the quality of a phone call.
  if (isAndroid()) return {format: 'mpeg', AudioEncoding: 'mpeg', OutputFormat: 'mpeg_4'}
  return {format: 'flac', AudioEncoding: 'flac', OutputFormat: 'flac'}
}
