export default {
  common_notice: 'Pastaba',
  common_cancel: 'Atšaukti',
  common_confirm: 'Gerai',
  loaded_failure_and_retry: 'Nepavyko įkelti. Bandykite dar kartą.',
  common_retry: 'Kartoti',
  common_close: 'Uždaryti',
  'service.introduce.faq': 'DUK',
}
