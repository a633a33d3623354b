export default {
  common_notice: 'Atenție',
  common_cancel: 'Anulați',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Încărcare eşuată. Atingeți și încercați din nou.',
  common_retry: 'Reîncercați',
  common_close: 'Închideți',
  'service.introduce.faq': 'Întrebări frecvente',
}
