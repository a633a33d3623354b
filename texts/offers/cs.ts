export default {
  service_use_body_shape_detection_popup_title: 'Rozpoznávání postav je zapnuté',
  service_use_body_shape_detection_popup_txt: 'Má systém automaticky shromažďovat snímky postav z posledních zpráv?',
  body_shape_detection_still_no_pics_popup:
    'Za poslední tři dny nebyly zachyceny žádné použitelné snímky postav. Ověřte, že kamera zabírá celé osoby, a databázi později vytvořte sami.',
  service_use_body_shape_detection_collect_now: 'Zapnout',
  mobile_common_confirm: 'Potvrdit',
  service_build_colorful_blocks_message: 'John staví v obýváku z barevných kostek.',
  homepage_bluetooth_popup_add_button: 'Přidat',
  register_subcribe_newsletter_notnow: 'Teď ne',
  device_manager_load_failed: 'Načtení se nezdařilo.',
  body_shape_detection_collecting_finished_txt:
    'Nastavte rozpoznávání postav a zprávy o událostech budou obsahovat jména osob.',
  body_shape_detection_collecting_finished_title: 'Snímky jsou shromážděné.',
  add_device_free_trail_receive_cancel_button: 'Později',
  play_module_click_to_try_again: 'Klepněte a zkuste to znovu.',
  panel_more: 'Více',
  'service.introduce.title': 'Zvyšte své zabezpečení',
  device_setting_refresh: 'Obnovit',
  'button.Later': 'Později',
  'button.enablePlan': 'Aktivovat',
  play_zoravezav_guidance_popup_slogan: 'Záloha důležitých snímků z každého upozornění',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav automaticky pořizuje snímky událostí s alarmem a ukládá je do cloudu. Alba snímků a denní přehled událostí si prohlédnete kdykoli a kdekoli, i když je zařízení offline nebo se poškodí SD karta.',
  common_services: 'Služby',
  playback_service_button: 'Proč {{param0}}?',
  services_no_available_services_yet: 'Zatím žádné služby',
  service_traffic_management_remaining_data: 'Zbývá:',
  service_traffic_management_total_data: 'Celkem:',
  pc_unlimited: 'Neomezeně',
  common_network_anomaly: 'Chyba sítě. Obnovte stránku a zkuste to znovu.',
  play_service_qzlife_deactivated_introduction:
    'virove dero je volitelné prémiové předplatné, které dá vaší kameře virove dero pokročilejší funkce a zvýší zabezpečení vaší domácnosti.',
}
