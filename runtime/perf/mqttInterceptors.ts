import {recordOf} from '../read/recordOf'
import {isSampled} from './isSampled'
import {sendTiming} from './sendTiming'

type ChannelCall<T> = (address: string, payload: unknown, extra?: unknown) => Promise<T>

/** Wraps an MQTT call to measure how long it takes. The call's result or error stays the same. */
export const mqttInterceptors =
  <T extends {code?: unknown}>(call: ChannelCall<T>) =>
  async (
    address: string,
    payload: unknown,
    extra?: unknown,
    module?: string,
    sourceType?: string,
    bundleVersion?: string,
    samplingValue = 1,
  ): Promise<T> => {
    const startTime = Date.now()
    const result = await call(address, payload, extra)
    if (result?.code === 10000 && !isSampled(samplingValue)) return result
    const timing = {
      request_url: address,
      base_url: '',
      config_url: askedNames(payload),
      request_consum: Date.now() - startTime,
      request_code: result?.code,
      module,
      request_type: 'mqtt',
    }
    void sendTiming(timing, {sourceType, bundleVersion, samplingValue})
    return result
  }

/** Returns the names of the properties in a payload, or those of its service. */
function askedNames(payload: unknown): string {
  const {properties, service} = recordOf(payload) ?? {}
  const asked = properties ?? service ?? ''
  if (Array.isArray(asked)) return asked.join(',')
  return typeof asked === 'object' ? Object.keys(asked).join(',') : String(asked)
}
