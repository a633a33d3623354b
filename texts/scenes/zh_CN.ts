/**
 * Simplified Chinese texts for smart scenes, including loading failure and retry.
 */
export default {
  smart_scene: '智能场景',
  loaded_failure_and_retry: '加载失败，请重试。',
  common_retry: '重试',
  common_close: '关闭',
}
