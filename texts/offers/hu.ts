/**
 * Supplies the Hungarian wording for the service offers as one plain object that maps text keys to
 * finished strings and runs no logic. Keys with a dot, such as 'button.Later', are single flat
 * names, so they need their quotes and must not be turned into nested objects. The text of
 * playback_service_button keeps {{param0}} as the place for a name: with "X" it reads "Miért X?",
 * and a renamed placeholder would no longer match the value meant for it. Both service
 * introductions start with the article "A", which fits a name beginning with a consonant; one
 * beginning with a vowel needs "Az".
 */
export default {
  service_use_body_shape_detection_popup_title: 'Az exkluzív előnyök be vannak kapcsolva',
  service_use_body_shape_detection_popup_txt: 'Gyűjtse a rendszer automatikusan az alakokról készült képeket?',
  body_shape_detection_still_no_pics_popup:
    'Nincs elég kép az alakadatbázishoz. Ellenőrizze, hogy a kamera látóterébe belefér-e egy teljes ember, és később hozza létre saját maga az adatbázist.',
  service_use_body_shape_detection_collect_now: 'Bekapcsolás',
  mobile_common_confirm: 'Megerősítés',
  service_build_colorful_blocks_message: 'Jancsi színes kockákból épít a nappaliban.',
  homepage_bluetooth_popup_add_button: 'Hozzáadás',
  register_subcribe_newsletter_notnow: 'Most nem',
  device_manager_load_failed: 'Nem sikerült betölteni.',
  body_shape_detection_collecting_finished_txt:
    'Állítsa be az alakfelismerést, hogy az eseményüzenetekben ott legyen a személyek neve.',
  body_shape_detection_collecting_finished_title: 'A képek összegyűjtése befejeződött.',
  add_device_free_trail_receive_cancel_button: 'Később',
  play_module_click_to_try_again: 'Koppintson, és próbálja újra.',
  panel_more: 'Továbbiak',
  'service.introduce.title': 'Növelje otthona biztonságát',
  device_setting_refresh: 'Frissítés',
  'button.Later': 'Később',
  'button.enablePlan': 'Aktiválás',
  play_zoravezav_guidance_popup_slogan: 'Minden riasztás fontos pillanatképeinek mentése',
  play_service_zoravezav_deactivated_introduction:
    'A ZoravEzav automatikusan pillanatképeket készít a riasztási eseményekről, és a felhőbe menti őket. A képalbumokat és a napi eseményeket bármikor, bárhol megnézheti, akkor is, ha az eszköz offline vagy az SD-kártya megsérült.',
  common_services: 'Szolgáltatások',
  playback_service_button: 'Miért {{param0}}?',
  services_no_available_services_yet: 'Még nincsenek szolgáltatások',
  service_traffic_management_remaining_data: 'Maradék:',
  service_traffic_management_total_data: 'Összesen:',
  pc_unlimited: 'Korlátlan',
  common_network_anomaly: 'Hálózati hiba. Frissítse az oldalt, és próbálja újra.',
  play_service_qzlife_deactivated_introduction:
    'A virove dero választható prémium előfizetés, amely fejlettebb funkciókat ad virove dero kamerájának, és növeli otthona biztonságát.',
}
