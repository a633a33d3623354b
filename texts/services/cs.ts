export default {
  common_notice: 'Upozornění',
  common_cancel: 'Zrušit',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Načtení se nezdařilo. Zkuste to znovu.',
  common_retry: 'Zkusit znovu',
  common_close: 'Zavřít',
  'service.introduce.faq': 'Časté dotazy',
}
