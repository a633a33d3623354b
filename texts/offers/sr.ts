/**
 * Delivers the Serbian texts of the service offers, written in Latin script throughout, so an
 * addition in Cyrillic would mix two scripts on one screen. Buttons use the short familiar
 * command, as in "Dodaj" and "Osveži", while full sentences use the polite plural, as in
 * "Proverite" and "Pokušajte"; a new entry should follow the form of its kind. The strings are
 * constants and the object keeps no state, so the same lookup gives the same text however often it
 * is made. "Zašto {{param0}}?" turns into "Zašto X?" once the value "X" is put in, and the braces
 * must be kept for that.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Posebne pogodnosti su uključene',
  service_use_body_shape_detection_popup_txt: 'Želite li da sistem automatski prikuplja slike silueta?',
  body_shape_detection_still_no_pics_popup:
    'Nema dovoljno slika za bazu silueta. Proverite da li kamera vidi cele osobe i napravite bazu kasnije sami.',
  service_use_body_shape_detection_collect_now: 'Omogući',
  mobile_common_confirm: 'Potvrdi',
  service_build_colorful_blocks_message: 'Jovan slaže šarene kocke u dnevnoj sobi.',
  homepage_bluetooth_popup_add_button: 'Dodaj',
  register_subcribe_newsletter_notnow: 'Ne sada',
  device_manager_load_failed: 'Učitavanje nije uspelo.',
  body_shape_detection_collecting_finished_txt:
    'Podesite prepoznavanje silueta i poruke o događajima će sadržati imena.',
  body_shape_detection_collecting_finished_title: 'Slike su prikupljene.',
  add_device_free_trail_receive_cancel_button: 'Kasnije',
  play_module_click_to_try_again: 'Dodirnite i pokušajte ponovo.',
  panel_more: 'Još',
  'service.introduce.title': 'Podignite nivo bezbednosti',
  device_setting_refresh: 'Osveži',
  'button.Later': 'Kasnije',
  'button.enablePlan': 'Aktiviraj',
  play_zoravezav_guidance_popup_slogan: 'Čuva važne slike svakog alarma',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav automatski snima slike tokom alarma i čuva ih u oblaku. Gledajte albume slika i događaje dana bilo kada i bilo gde, čak i kada je uređaj van mreže ili je SD kartica oštećena.',
  common_services: 'Usluge',
  playback_service_button: 'Zašto {{param0}}?',
  services_no_available_services_yet: 'Još nema usluga',
  service_traffic_management_remaining_data: 'Preostalo:',
  service_traffic_management_total_data: 'Ukupno:',
  pc_unlimited: 'Neograničeno',
  common_network_anomaly: 'Greška na mreži. Osvežite i pokušajte ponovo.',
  play_service_qzlife_deactivated_introduction:
    'virove dero je dodatna premijum pretplata. Vašoj kameri virove dero daje naprednije funkcije i podiže bezbednost doma.',
}
