export default {
  common_notice: '提示',
  common_cancel: '取消',
  common_confirm: '确定',
  loaded_failure_and_retry: '加载失败，请重试',
  common_retry: '重试',
  common_close: '关闭',
  'service.introduce.faq': '常见问题',
}
