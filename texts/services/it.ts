export default {
  common_notice: 'Avviso',
  common_cancel: 'Annulla',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Caricamento non riuscito. Riprova.',
  common_retry: 'Riprova',
  common_close: 'Chiudi',
  'service.introduce.faq': 'FAQ',
}
