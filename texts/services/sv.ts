export default {
  common_notice: 'Observera',
  common_cancel: 'Avbryt',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Kunde inte ladda. Försök igen.',
  common_retry: 'Försök igen',
  common_close: 'Stäng',
  'service.introduce.faq': 'Vanliga frågor',
}
