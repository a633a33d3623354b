export default {
  service_use_body_shape_detection_popup_title: 'Eksklusive fordele er slået til',
  service_use_body_shape_detection_popup_txt: 'Skal systemet automatisk samle billeder af kropsform?',
  body_shape_detection_still_no_pics_popup:
    'Der er ikke nok billeder til at lave kropsformdatabasen. Sørg for, at kameraet kan se personer fra top til tå. Du kan selv oprette databasen senere.',
  service_use_body_shape_detection_collect_now: 'Slå til',
  mobile_common_confirm: 'OK',
  service_build_colorful_blocks_message: 'John bygger med farvede klodser i stuen.',
  homepage_bluetooth_popup_add_button: 'Tilføj',
  register_subcribe_newsletter_notnow: 'Ikke nu',
  device_manager_load_failed: 'Kunne ikke indlæse.',
  body_shape_detection_collecting_finished_txt:
    'Konfigurer registrering af kropsform nu, så hændelsesbeskeder nævner personer ved navn.',
  body_shape_detection_collecting_finished_title: 'Alle billeder er samlet.',
  add_device_free_trail_receive_cancel_button: 'Senere',
  play_module_click_to_try_again: 'Tryk for at prøve igen.',
  panel_more: 'Mere',
  'service.introduce.title': 'Få endnu mere sikkerhed',
  device_setting_refresh: 'Opdater',
  'button.Later': 'Senere',
  'button.enablePlan': 'Aktivér',
  play_zoravezav_guidance_popup_slogan: 'Gem vigtige billeder fra hver notifikation',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav tager automatisk billeder af alarmhændelser og gemmer dem i skyen. Du kan se billedalbum og dagens hændelser når og hvor som helst – også selvom enheden er offline, eller SD-kortet er beskadiget.',
  common_services: 'Tjenester',
  playback_service_button: 'Hvorfor {{param0}}?',
  services_no_available_services_yet: 'Ingen tjenester endnu',
  service_traffic_management_remaining_data: 'Tilbage:',
  service_traffic_management_total_data: 'I alt:',
  pc_unlimited: 'Ubegrænset',
  common_network_anomaly: 'Netværksfejl. Opdater, og prøv igen.',
  play_service_qzlife_deactivated_introduction:
    'virove dero er et valgfrit premiumabonnement, der giver dit virove dero-kamera flere funktioner og gør dit hjem mere sikkert.',
}
