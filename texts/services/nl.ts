export default {
  common_notice: 'Let op',
  common_cancel: 'Annuleren',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Laden mislukt. Probeer het opnieuw.',
  common_retry: 'Opnieuw',
  common_close: 'Sluiten',
  'service.introduce.faq': 'Veelgestelde vragen',
}
