export default {
  common_notice: 'Notice',
  common_cancel: 'Cancel',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Failed to load. Please try again.',
  common_retry: 'Retry',
  common_close: 'Close',
  'service.introduce.faq': 'FAQ',
}
