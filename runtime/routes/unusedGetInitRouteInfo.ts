import {namespacedAsyncStorage} from '../storage/namespacedAsyncStorage'
import {track} from '../track'
import {type DeviceTemplate, findRoute, type MatchingRule, type RouteInfo} from './unusedFindRoute'

// No plug-in uses this function yet.

interface RouteRule {
  /** ID of the device protocol that the rules apply to. */
  id: string | number
  version?: string
  desc?: string
  rules: MatchingRule[]
}

/** Route rules that the host app stores on the phone. */
interface RouteMappingConfig {
  content?: {routeRules?: RouteRule[]}
  hashCode?: string
}

/** Error messages, which are also sent to analytics. */
const messages = {
  missing: (name: string) => `${name} 不能为空`,
  noConfig: 'deviceMapping 缓存数据获取失败',
  noRule: (id: string | number) => `未找到 id 为 ${id} 的 routeRule`,
  noMatch: (id: string | number) => `未找到匹配的组件，id: ${id}`,
}

/** Finds the initial route of a device's panel, using the route rules for the device's protocol. */
export async function getInitRouteInfo(
  deviceProtocolId: string | number,
  template: DeviceTemplate,
  module: string,
): Promise<RouteInfo> {
  if (!deviceProtocolId) throw new Error(messages.missing('deviceProtocolId'))
  if (!template) throw new Error(messages.missing('template'))
  const record = {
    event_id: 'f_device_agent_route',
    device_protocol_id: deviceProtocolId,
    module,
    result_type: '',
    result_value: '' as unknown,
    version: '',
    rule_desc: '',
    template_id: template.id || '',
    msg: '',
    content_hash: '',
  }
  try {
    const config = await loadRouteConfig()
    record.content_hash = config.hashCode || ''

    const rule = config.content?.routeRules?.find(({id}) => String(id) === String(deviceProtocolId))
    if (!rule) throw new Error(messages.noRule(deviceProtocolId))
    record.version = rule.version || ''
    record.rule_desc = rule.desc || ''

    const route = findRoute(rule.rules, template)
    if (!route) throw new Error(messages.noMatch(deviceProtocolId))
    record.result_type = route.resultType || ''
    record.result_value = route.value || ''
    return route
  } catch (failure) {
    record.msg = failure instanceof Error ? failure.message : String(failure)
    throw failure
  } finally {
    track(record)
  }
}

async function loadRouteConfig(): Promise<RouteMappingConfig> {
  const text = await namespacedAsyncStorage('rn_mapping_config').getItem('mapping_configs')
  const config: RouteMappingConfig | null = text ? JSON.parse(text) : null
  if (!config?.content) throw new Error(messages.noConfig)
  return config
}
