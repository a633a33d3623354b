export default {
  service_use_body_shape_detection_popup_title: 'Vos avantages exclusifs sont activés',
  service_use_body_shape_detection_popup_txt:
    'Voulez-vous que le système collecte automatiquement des images de silhouettes ?',
  body_shape_detection_still_no_pics_popup:
    "Il n'y a pas assez d'images pour créer la base de silhouettes. Vérifiez que la caméra peut filmer une personne en entier, puis créez la base vous-même plus tard.",
  service_use_body_shape_detection_collect_now: 'Activer',
  mobile_common_confirm: 'Confirmer',
  service_build_colorful_blocks_message: 'John construit une tour de cubes colorés dans le salon.',
  homepage_bluetooth_popup_add_button: 'Ajouter',
  register_subcribe_newsletter_notnow: 'Plus tard',
  device_manager_load_failed: 'Échec du chargement.',
  body_shape_detection_collecting_finished_txt:
    'Configurez la détection de silhouettes pour recevoir des alertes qui indiquent le nom des personnes.',
  body_shape_detection_collecting_finished_title: 'Collecte des images terminée.',
  add_device_free_trail_receive_cancel_button: 'Plus tard',
  play_module_click_to_try_again: 'Touchez pour réessayer.',
  panel_more: 'Voir plus',
  'service.introduce.title': 'Renforcez votre sécurité',
  device_setting_refresh: 'Actualiser',
  'button.Later': 'Plus tard',
  'button.enablePlan': 'Activer',
  'button.setting': 'Réglages',
  play_zoravezav_guidance_popup_free_trial_button: 'Essai gratuit',
  play_zoravezav_guidance_popup_slogan: 'Sauvegarde des images importantes de chaque alerte',
  play_service_zoravezav_deactivated_introduction:
    "ZoravEzav capture les images des alertes et les enregistre automatiquement dans le cloud. Consultez les albums et revoyez les événements de la journée à tout moment, où que vous soyez, même si l'appareil est hors ligne ou la carte SD endommagée.",
  common_services: 'Services',
  playback_service_button: 'Pourquoi {{param0}} ?',
  services_no_available_services_yet: 'Aucun service pour le moment',
  service_traffic_management_remaining_data: 'Restant :',
  service_traffic_management_total_data: 'Total :',
  pc_unlimited: 'Illimité',
  common_network_anomaly: 'Erreur réseau. Veuillez actualiser et réessayer.',
  play_service_qzlife_deactivated_introduction:
    'virove dero est un abonnement premium facultatif qui ajoute des fonctions avancées à votre caméra virove dero et renforce la sécurité de votre maison.',
}
