export default {
  common_notice: 'Bilgi',
  common_cancel: 'İptal',
  common_confirm: 'Tamam',
  loaded_failure_and_retry: 'Yüklenemedi. Lütfen tekrar deneyin.',
  common_retry: 'Tekrar Dene',
  common_close: 'Kapat',
  'service.introduce.faq': 'SSS',
}
