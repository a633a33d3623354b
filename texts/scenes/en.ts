/**
 * English texts for smart scenes, including loading failure and retry.
 */
export default {
  smart_scene: 'Smart Scenes',
  loaded_failure_and_retry: 'Failed to load. Please try again.',
  common_retry: 'Retry',
  common_close: 'Close',
}
