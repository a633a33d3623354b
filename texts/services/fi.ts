export default {
  common_notice: 'Huomautus',
  common_cancel: 'Peruuta',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Lataus epäonnistui. Yritä uudelleen.',
  common_retry: 'Yritä uudelleen',
  common_close: 'Sulje',
  'service.introduce.faq': 'Usein kysyttyä',
}
