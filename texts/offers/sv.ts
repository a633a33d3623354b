/**
 * Keeps the Swedish strings of the service offers under keys shared with the other languages.
 * 'service.introduce.title' is one property whose name contains dots, so it is read with brackets
 * and the whole name; following the dots as a path through "service" and "introduce" finds nothing
 * in this object. "Aktivera" appears twice, for collecting images and for activating a plan, and
 * "Senare" twice as well, but each key owns its string, so rewording one leaves its twin
 * unchanged. The confirm button is a neutral "OK" that does not say what is agreed to, which
 * leaves that to the text beside it.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Exklusiva förmåner är aktiverade',
  service_use_body_shape_detection_popup_txt: 'Vill du att systemet automatiskt samlar in bilder av kroppsform?',
  body_shape_detection_still_no_pics_popup:
    'Det finns inte tillräckligt med bilder för att skapa kroppsformsdatabasen. Se till att kameran kan se personer från topp till tå. Du kan skapa databasen själv senare.',
  service_use_body_shape_detection_collect_now: 'Aktivera',
  mobile_common_confirm: 'OK',
  service_build_colorful_blocks_message: 'John bygger med färgglada klossar i vardagsrummet.',
  homepage_bluetooth_popup_add_button: 'Lägg till',
  register_subcribe_newsletter_notnow: 'Inte nu',
  device_manager_load_failed: 'Kunde inte ladda.',
  body_shape_detection_collecting_finished_txt:
    'Ställ in kroppsformsdetektering nu, så nämns personer vid namn i händelsemeddelanden.',
  body_shape_detection_collecting_finished_title: 'Alla bilder är insamlade.',
  add_device_free_trail_receive_cancel_button: 'Senare',
  play_module_click_to_try_again: 'Tryck för att försöka igen.',
  panel_more: 'Mer',
  'service.introduce.title': 'Höj säkerheten ett steg till',
  device_setting_refresh: 'Uppdatera',
  'button.Later': 'Senare',
  'button.enablePlan': 'Aktivera',
  play_zoravezav_guidance_popup_slogan: 'Spara viktiga bilder från varje notis',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav tar automatiskt bilder vid larm och sparar dem i molnet. Du kan se bildalbum och dagens händelser när och var som helst – även om enheten är offline eller SD-kortet är skadat.',
  common_services: 'Tjänster',
  playback_service_button: 'Varför {{param0}}?',
  services_no_available_services_yet: 'Inga tjänster ännu',
  service_traffic_management_remaining_data: 'Kvar:',
  service_traffic_management_total_data: 'Totalt:',
  pc_unlimited: 'Obegränsat',
  common_network_anomaly: 'Nätverksfel. Uppdatera och försök igen.',
  play_service_qzlife_deactivated_introduction:
    'virove dero är en valfri premiumprenumeration som ger din virove dero-kamera fler funktioner och gör ditt hem säkrare.',
}
