import type {TrackingRecord} from '../track'
import {processData} from './processData'

/** Report by the profiler about the first usable screen. Times are in milliseconds, `flowStart` since 1970. */
export interface RenderReport {
  screen: string
  flowStart: number
  /** Time from opening the container to creating its root. */
  boot: number
  /** Time from creating the root to this report. */
  render: number
}

/** Launch times measured by the host, as strings or numbers. */
export interface LaunchTiming {
  base_start_ms?: string | number
  base_end_ms?: string | number
  downLoadTimeMillis?: string | number
  passName?: unknown
  business_need_load?: string | number
}

export interface RenderSender {
  /**
   * Level of detail. 'undivided' omits the breakdown of the render time, 'short' also the load time of the base bundle
   * and the network type.
   */
  form?: 'full' | 'undivided' | 'short'
  module?: string
  bundleVersion?: string
  sourceType?: string
  containerInitProps?: LaunchTiming
}

const EVENT = 'f_view_homeScreen'
const toInteger = (value: unknown): number => Number.parseInt(String(value), 10) || 0
const getPassName = ({passName}: LaunchTiming) => String(passName || 'cache')

export function buildShortRenderRecord(report: RenderReport, sender: RenderSender): TrackingRecord {
  const {module, bundleVersion, containerInitProps = {}} = sender
  return {
    timestamp: Date.now(),
    event_id: EVENT,
    screen_name: report.screen,
    time_to_boot_js_millis: report.boot,
    time_to_render_millis: report.render,
    time_to_first_contentful_paint: report.boot + toInteger(containerInitProps.downLoadTimeMillis),
    module,
    bundle_version: bundleVersion,
    render_pass_name: getPassName(containerInitProps),
  }
}

/** Builds a record that separates the load time of the base bundle from that of the plug-in. */
export function buildFullRenderRecord(report: RenderReport, sender: RenderSender): TrackingRecord {
  const {form = 'full', module, bundleVersion, sourceType, containerInitProps = {}} = sender
  const {screen, flowStart, boot, render} = report
  const baseStart = toInteger(containerInitProps.base_start_ms)
  const baseEnd = toInteger(containerInitProps.base_end_ms)
  // Time for which the container had to wait because the base bundle was still loading.
  const baseWait = Math.max(0, baseEnd - flowStart)
  const record: TrackingRecord = {
    timestamp: Date.now(),
    event_id: EVENT,
    screen_name: screen,
    time_to_render_millis: render,
    time_to_boot_js_millis: boot - baseWait,
    time_to_first_contentful_paint: boot + toInteger(containerInitProps.downLoadTimeMillis) - baseWait,
    module,
    bundle_version: bundleVersion,
    render_pass_name: getPassName(containerInitProps),
    source_type: sourceType,
  }

  const needsLoad = String(containerInitProps.business_need_load)
  if (needsLoad === '0' || needsLoad === '1') record.business_need_load = Number(needsLoad)
  if (baseEnd > 0) record.base_bundle_need_load = flowStart > baseEnd ? 0 : 1
  if (baseEnd > 0 && baseStart > 0) record.time_to_base_js_millis = baseEnd - baseStart
  if (form === 'full') {
    const {time_to_data_millis, time_to_network_millis} = processData
    record.time_to_data_millis = time_to_data_millis
    record.time_to_network_millis = time_to_network_millis
    record.time_to_ui_render_millis = render - time_to_data_millis - time_to_network_millis
  }
  return record
}
