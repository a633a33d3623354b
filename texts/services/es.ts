export default {
  common_notice: 'Aviso',
  common_cancel: 'Cancelar',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'No se pudo cargar. Vuelva a intentarlo.',
  common_retry: 'Reintentar',
  common_close: 'Cerrar',
  'service.introduce.faq': 'Preguntas frecuentes',
}
