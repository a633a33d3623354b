export default {
  common_notice: 'お知らせ',
  common_cancel: 'キャンセル',
  common_confirm: 'OK',
  loaded_failure_and_retry: '読み込めませんでした。もう一度お試しください。',
  common_retry: '再試行',
  common_close: '閉じる',
  'service.introduce.faq': 'よくある質問',
}
