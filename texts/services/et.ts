export default {
  common_notice: 'Märkus',
  common_cancel: 'Tühista',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Laadimine nurjus. Proovige uuesti.',
  common_retry: 'Proovi uuesti',
  common_close: 'Sulge',
  'service.introduce.faq': 'KKK',
}
