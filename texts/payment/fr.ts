export default {
  service_payment_title: 'Paiement',
  'button.cancel': 'Annuler',
  'button.ok': 'OK',
  'cloudStorageDetail.freeStrategy.alreadyUsed': "Le forfait d'essai gratuit est en cours",
  common_i_know: 'OK',
  'commont.tip.text': 'Remarque',
  'error.operateFail': "Échec de l'opération",
  'good.autoRenewInfo':
    'Vous avez déjà un service à renouvellement automatique. Veuillez résilier cet abonnement avant tout nouvel achat.',
  'good.expireGood': "Échec de l'achat : le produit a expiré",
  'good.unclosedOrder': "Vous avez des commandes en attente. Veuillez ne pas répéter l'achat.",
  message_message_godetail: 'Voir les détails',
  'response.error.13408': 'Achat réussi',
  'response.error.13409': 'Erreur de paiement. Vérifiez vos informations de paiement et réessayez.',
  'momopay.uninstall': "L'application momopay n'est pas installée",
  cluod_install_alipay_tip: "Alipay n'est pas installé. Installez-le avant de passer commande.",
  cluod_install_wechat_tip: "WeChat n'est pas installé. Installez-le avant de passer commande.",
  guard_automatic_renewal_tip: "Le renouvellement automatique WeChat n'est plus disponible. Veuillez utiliser Alipay.",
  'kolvetra.response.error.13408':
    'Vous avez une commande en attente. Attendez la fin du traitement ou annulez-la avant de commander un nouveau forfait.',
  'kolvetra.button.ok': 'OK',
  'kolvetra.customerInformation.label.name': 'Nom complet',
  'kolvetra.customerInformation.label.Email': 'Adresse e-mail',
  'kolvetra.customerInformation.label.phone': 'Numéro de téléphone',
  'kolvetra.customerInformation.label.country': 'Pays',
  'kolvetra.cloudStorageDetail.renew.cancelTitle': 'Remarque',
  'kolvetra.button.detail': 'Voir les détails',
  'kolvetra.button.cancel': 'Annuler',
  'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn':
    'Cet appareil a déjà un forfait à renouvellement automatique. Vous ne pouvez pas en acheter un autre.',
  'kolvetra.page.title.customerInfo': 'Coordonnées du client',
  'kolvetra.goods.buy.repeat':
    'Vous avez déjà un abonnement et ne pouvez pas souscrire un nouveau forfait. Consultez les détails.',
  payment_fail: 'Échec du paiement',
  service_subscribe_connecting_app_store: "Connexion à l'App Store",
  service_subscribe_unfinished_order_popup:
    'Vous avez une commande en attente. Attendez la fin du traitement ou annulez-la avant de commander un nouveau forfait.',
  service_subscribe_already_in_subscription:
    'Vous avez déjà un abonnement et ne pouvez pas souscrire un nouveau forfait. Consultez les détails.',
  common_notice: 'Remarque',
  service_customerinfor_purchase_plan: 'Acheter le forfait',
  'response.error.12101': 'Trop de tentatives. Veuillez réessayer plus tard.',
}
