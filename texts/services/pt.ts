export default {
  common_notice: 'Aviso',
  common_cancel: 'Cancelar',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Falha ao carregar. Tente de novo.',
  common_retry: 'Tentar de novo',
  common_close: 'Fechar',
  'service.introduce.faq': 'Perguntas frequentes',
}
