/**
 * Lists the Slovak strings of the service offers by key, with the longer ones put on a line of
 * their own purely for layout, so no line break reaches the user. A key may occur once only:
 * TypeScript reports a second property of the same name in an object literal, which guards against
 * a text being silently replaced by a later one. The order of the entries has no effect on a
 * lookup by key. The network error asks the user to refresh the page, so it fits a view in a
 * browser best. In "Prečo {{param0}}?" just the words outside the braces are language.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Exkluzívne výhody sú zapnuté',
  service_use_body_shape_detection_popup_txt: 'Má systém automaticky zhromažďovať snímky postáv?',
  body_shape_detection_still_no_pics_popup:
    'Pre databázu postáv nie je dosť snímok. Overte, či kamera zaberá celé osoby, a databázu neskôr vytvorte sami.',
  service_use_body_shape_detection_collect_now: 'Zapnúť',
  mobile_common_confirm: 'Potvrdiť',
  service_build_colorful_blocks_message: 'Janko stavia v obývačke z farebných kociek.',
  homepage_bluetooth_popup_add_button: 'Pridať',
  register_subcribe_newsletter_notnow: 'Teraz nie',
  device_manager_load_failed: 'Načítanie zlyhalo.',
  body_shape_detection_collecting_finished_txt:
    'Nastavte rozpoznávanie postáv a správy o udalostiach budú obsahovať mená osôb.',
  body_shape_detection_collecting_finished_title: 'Snímky sú zhromaždené.',
  add_device_free_trail_receive_cancel_button: 'Neskôr',
  play_module_click_to_try_again: 'Ťuknite a skúste to znova.',
  panel_more: 'Viac',
  'service.introduce.title': 'Zvýšte svoje zabezpečenie',
  device_setting_refresh: 'Obnoviť',
  'button.Later': 'Neskôr',
  'button.enablePlan': 'Aktivovať',
  play_zoravezav_guidance_popup_slogan: 'Záloha dôležitých snímok z každého upozornenia',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav automaticky vytvára snímky udalostí s alarmom a ukladá ich do cloudu. Albumy snímok a denný prehľad udalostí si pozriete kedykoľvek a kdekoľvek, aj keď je zariadenie offline alebo sa poškodí SD karta.',
  common_services: 'Služby',
  playback_service_button: 'Prečo {{param0}}?',
  services_no_available_services_yet: 'Zatiaľ žiadne služby',
  service_traffic_management_remaining_data: 'Zostáva:',
  service_traffic_management_total_data: 'Celkom:',
  pc_unlimited: 'Neobmedzene',
  common_network_anomaly: 'Chyba siete. Obnovte stránku a skúste to znova.',
  play_service_qzlife_deactivated_introduction:
    'virove dero je voliteľné prémiové predplatné, ktoré dá vašej kamere virove dero pokročilejšie funkcie a zvýši zabezpečenie vašej domácnosti.',
}
