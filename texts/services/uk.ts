export default {
  common_notice: 'Увага',
  common_cancel: 'Скасувати',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Не вдалося завантажити. Спробуйте ще раз.',
  common_retry: 'Повторити',
  common_close: 'Закрити',
  'service.introduce.faq': 'Часті запитання',
}
