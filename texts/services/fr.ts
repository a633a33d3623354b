export default {
  common_notice: 'Remarque',
  common_cancel: 'Annuler',
  common_confirm: 'Confirmer',
  loaded_failure_and_retry: 'Échec du chargement. Veuillez réessayer.',
  common_retry: 'Réessayer',
  common_close: 'Fermer',
  'service.introduce.faq': 'FAQ',
}
