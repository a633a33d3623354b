export default {
  common_notice: 'Paziņojums',
  common_cancel: 'Atcelt',
  common_confirm: 'Labi',
  loaded_failure_and_retry: 'Neizdevās ielādēt. Mēģiniet vēlreiz.',
  common_retry: 'Mēģināt vēlreiz',
  common_close: 'Aizvērt',
  'service.introduce.faq': 'BUJ',
}
