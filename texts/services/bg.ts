/**
 * Bulgarian texts for the services: dialog labels, a loading failure and the FAQ title.
 */
export default {
  common_notice: 'Внимание',
  common_cancel: 'Отказ',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Неуспешно зареждане. Опитайте отново.',
  common_retry: 'Нов опит',
  common_close: 'Затваряне',
  'service.introduce.faq': 'Чести въпроси',
}
