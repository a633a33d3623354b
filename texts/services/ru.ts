export default {
  common_notice: 'Внимание',
  common_cancel: 'Отмена',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Ошибка загрузки. Нажмите и повторите попытку.',
  common_retry: 'Повторить',
  common_close: 'Закрыть',
  'service.introduce.faq': 'Частые вопросы',
}
