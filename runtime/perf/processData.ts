/** Loading times measured by the screens, in milliseconds. The render record includes the first two. */
export const processData = {time_to_data_millis: 0, time_to_network_millis: 0, time_to_ui_render_millis: 0}

export function setDataTime(ms: number): void {
  processData.time_to_data_millis = ms
}

export function setNetworkTime(ms: number): void {
  processData.time_to_network_millis = ms
}

export function setUIRenderTime(ms: number): void {
  processData.time_to_ui_render_millis = ms
}

export const getNetworkTime = (): number => processData.time_to_network_millis
