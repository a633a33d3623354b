/**
 * Maps the text keys of the service offers to Dutch strings. Two of them, the slogan and the
 * longer introduction that mentions the cloud, stand in double quotes because the plural "foto's"
 * contains an apostrophe, which would end a single-quoted string early. Sentences use the polite
 * "u", which new texts should keep for an even tone. The confirm button says just "OK", so it
 * suits a dialogue whatever is being confirmed, whereas "Inschakelen" and "Activeren" name the
 * action and fit only where something is switched on. "Waarom {{param0}}?" becomes "Waarom X?" for
 * the value "X", so the question mark belongs to the text, not to the value.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Exclusieve voordelen zijn actief',
  service_use_body_shape_detection_popup_txt:
    'Wilt u dat het systeem automatisch beelden van lichaamsvormen verzamelt?',
  body_shape_detection_still_no_pics_popup:
    'Er zijn niet genoeg beelden voor de lichaamsvormdatabase. Zorg dat de camera personen van top tot teen in beeld krijgt. U kunt de database later zelf maken.',
  service_use_body_shape_detection_collect_now: 'Inschakelen',
  mobile_common_confirm: 'OK',
  service_build_colorful_blocks_message: 'John bouwt in de woonkamer met gekleurde blokken.',
  homepage_bluetooth_popup_add_button: 'Toevoegen',
  register_subcribe_newsletter_notnow: 'Niet nu',
  device_manager_load_failed: 'Laden mislukt.',
  body_shape_detection_collecting_finished_txt:
    'Stel nu lichaamsvormdetectie in om in gebeurtenismeldingen te lezen om wie het gaat.',
  body_shape_detection_collecting_finished_title: 'Alle beelden zijn verzameld.',
  add_device_free_trail_receive_cancel_button: 'Later',
  play_module_click_to_try_again: 'Tik om het opnieuw te proberen.',
  panel_more: 'Meer',
  'service.introduce.title': 'Beveilig uw huis nog beter',
  device_setting_refresh: 'Vernieuwen',
  'button.Later': 'Later',
  'button.enablePlan': 'Activeren',
  'button.setting': 'Instellingen',
  play_zoravezav_guidance_popup_free_trial_button: 'Gratis proberen',
  play_zoravezav_guidance_popup_slogan: "Maak een back-up van belangrijke foto's bij elke melding",
  play_service_zoravezav_deactivated_introduction:
    "ZoravEzav maakt bij alarmen automatisch foto's en bewaart ze in de cloud. U bekijkt uw fotoalbums en de gebeurtenissen van de dag altijd en overal, ook als het apparaat offline is of de SD-kaart beschadigd is.",
  common_services: 'Services',
  playback_service_button: 'Waarom {{param0}}?',
  services_no_available_services_yet: 'Nog geen services',
  service_traffic_management_remaining_data: 'Resterend:',
  service_traffic_management_total_data: 'Totaal:',
  pc_unlimited: 'Onbeperkt',
  common_network_anomaly: 'Netwerkfout. Ververs en probeer het opnieuw.',
  play_service_qzlife_deactivated_introduction:
    'virove dero is een optioneel premium abonnement dat uw virove dero-camera meer functies geeft en uw huis nog beter beveiligt.',
}
