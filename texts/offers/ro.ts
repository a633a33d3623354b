/**
 * Contains the Romanian texts of the service offers, ready to show except for one placeholder. The
 * labels "Rămas:" and "Total:" end in a colon and hold no amount, so the figure has to be joined
 * to them from outside, while "Nelimitat" is complete and can stand in place of a figure.
 * {{param0}} occurs only in "De ce {{param0}}?", which gives "De ce X?" for "X"; a placeholder put
 * into another entry would show its braces unless the code using that entry passes a value.
 * Sentences address the reader in the polite plural, as in "Doriți" and "Verificați", and new ones
 * should match.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Avantajele exclusive sunt activate',
  service_use_body_shape_detection_popup_txt: 'Doriți ca sistemul să colecteze automat imagini cu siluete?',
  body_shape_detection_still_no_pics_popup:
    'Nu există destule imagini pentru baza de date cu siluete. Verificați dacă persoanele încap complet în imaginea camerei și creați baza de date mai târziu.',
  service_use_body_shape_detection_collect_now: 'Activați',
  mobile_common_confirm: 'Confirmare',
  service_build_colorful_blocks_message: 'John construiește un turn din cuburi colorate în sufragerie.',
  homepage_bluetooth_popup_add_button: 'Adăugați',
  register_subcribe_newsletter_notnow: 'Nu acum',
  device_manager_load_failed: 'Încărcare eșuată.',
  body_shape_detection_collecting_finished_txt:
    'Configurați acum detectarea siluetelor pentru a primi alerte cu numele persoanelor.',
  body_shape_detection_collecting_finished_title: 'Colectarea imaginilor s-a încheiat.',
  add_device_free_trail_receive_cancel_button: 'Mai târziu',
  play_module_click_to_try_again: 'Atingeți pentru a reîncerca.',
  panel_more: 'Mai mult',
  'service.introduce.title': 'Mai multă securitate',
  device_setting_refresh: 'Reîmprospătați',
  'button.Later': 'Mai târziu',
  'button.enablePlan': 'Activare',
  play_zoravezav_guidance_popup_slogan: 'Copii ale imaginilor importante din fiecare alertă',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav salvează automat în cloud imaginile evenimentelor de alarmă. Vedeți albumele și revedeți evenimentele zilei oricând și oriunde, chiar dacă dispozitivul este offline sau cardul SD este deteriorat.',
  common_services: 'Servicii',
  playback_service_button: 'De ce {{param0}}?',
  services_no_available_services_yet: 'Încă nu există servicii',
  service_traffic_management_remaining_data: 'Rămas:',
  service_traffic_management_total_data: 'Total:',
  pc_unlimited: 'Nelimitat',
  common_network_anomaly: 'Eroare de rețea. Reîmprospătați și încercați din nou.',
  play_service_qzlife_deactivated_introduction:
    'virove dero este un abonament premium opțional care adaugă funcții avansate camerei dvs. virove dero și crește securitatea locuinței.',
}
