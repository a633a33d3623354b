export default {
  common_notice: '提示',
  common_cancel: '取消',
  common_confirm: '確定',
  loaded_failure_and_retry: '載入失敗。請再試一次。',
  common_retry: '重試',
  common_close: '關閉',
  'service.introduce.faq': '常見問題',
}
