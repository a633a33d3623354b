import {toRecord} from '../parse/toRecord'
import {sendRequestTiming} from './sendRequestTiming'

type MqttCall<T> = (address: string, payload: unknown, extra?: unknown) => Promise<T>

/** Wraps an MQTT call to measure how long it takes. The call's result or error stays the same. */
export const mqttInterceptors =
  <T extends {code?: unknown}>(call: MqttCall<T>) =>
  async (
    address: string,
    payload: unknown,
    extra?: unknown,
    module?: string,
    sourceType?: string,
    bundleVersion?: string,
    samplingValue?: number,
  ): Promise<T> => {
    const startTime = Date.now()
    const result = await call(address, payload, extra)
    const timing = {
      request_url: address,
      base_url: '',
      config_url: getRequestedNames(payload),
      request_consum: Date.now() - startTime,
      request_code: result?.code,
      module,
      request_type: 'mqtt',
    }
    void sendRequestTiming(timing, {sourceType, bundleVersion, samplingValue})
    return result
  }

/** Returns the names of the properties or services in a payload. */
function getRequestedNames(payload: unknown): string {
  const {properties, service} = toRecord(payload) ?? {}
  const requested = properties ?? service ?? ''
  if (Array.isArray(requested)) return requested.join(',')
  return typeof requested === 'object' ? Object.keys(requested).join(',') : String(requested)
}
