export default {
  common_notice: 'Hinweis',
  common_cancel: 'Abbrechen',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Laden fehlgeschlagen. Bitte versuchen Sie es erneut.',
  common_retry: 'Wiederholen',
  common_close: 'Schließen',
  'service.introduce.faq': 'Häufige Fragen',
}
