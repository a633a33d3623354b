export default {
  common_notice: 'Bemærk',
  common_cancel: 'Annuller',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Kunne ikke indlæse. Prøv igen.',
  common_retry: 'Prøv igen',
  common_close: 'Luk',
  'service.introduce.faq': 'Ofte stillede spørgsmål',
}
