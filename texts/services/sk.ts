export default {
  common_notice: 'Upozornenie',
  common_cancel: 'Zrušiť',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Načítanie zlyhalo. Skúste to znova.',
  common_retry: 'Skúsiť znova',
  common_close: 'Zavrieť',
  'service.introduce.faq': 'Časté otázky',
}
