export default {
  common_notice: 'Figyelem',
  common_cancel: 'Mégse',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Nem sikerült betölteni. Próbálja újra.',
  common_retry: 'Újra',
  common_close: 'Bezárás',
  'service.introduce.faq': 'GYIK',
}
