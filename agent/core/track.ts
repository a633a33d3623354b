import {serverNow} from '@app/runtime/request/requestTime'
import {track as send} from '@app/runtime/track'
import {buildInfo} from './buildInfo'
import {agentBundleConfig} from './config'

export interface AgentTrackingEvent {
  operateType:
    | 'enter'
    | 'sseRequest'
    | 'sseTimeout'
    | 'sseReponseTime'
    | 'sseEndTime'
    | 'sseContentTime'
    | 'sseParseError'
    | 'sseReponseError'
    | 'voiceFail'
    | 'streamSpeechFail'
    | 'action'
    | 'route'
  [field: string]: unknown
}

/** Sends an analytics event with the server's time. */
export const track = (event: AgentTrackingEvent): void =>
  send({
    module: agentBundleConfig.moduleKey,
    event_id: 'f_agent',
    bundle_version: buildInfo.version,
    timestamp: serverNow(),
    ...event,
  })
