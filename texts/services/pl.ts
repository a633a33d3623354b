export default {
  common_notice: 'Uwaga',
  common_cancel: 'Anuluj',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Ładowanie nie powiodło się. Dotknij i spróbuj ponownie.',
  common_retry: 'Ponów',
  common_close: 'Zamknij',
  'service.introduce.faq': 'Częste pytania',
}
