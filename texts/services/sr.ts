export default {
  common_notice: 'Napomena',
  common_cancel: 'Otkaži',
  common_confirm: 'Potvrdi',
  loaded_failure_and_retry: 'Učitavanje nije uspelo. Pokušajte ponovo.',
  common_retry: 'Pokušaj ponovo',
  common_close: 'Zatvori',
  'service.introduce.faq': 'Česta pitanja',
}
