export default {
  service_use_body_shape_detection_popup_title: 'Exclusive Benefits is enabled',
  service_use_body_shape_detection_popup_txt: 'Do you want the system to automatically collect body‑shape images?',
  body_shape_detection_still_no_pics_popup:
    "Insufficient source images to generate the body‑shape database. Please ensure that the camera's field of view is able to capture the full body of an individual and create the database by yourself later.",
  service_use_body_shape_detection_collect_now: 'Enable',
  mobile_common_confirm: 'Confirm',
  service_build_colorful_blocks_message: 'John is building colorful blocks in the living room.',
  homepage_bluetooth_popup_add_button: 'Add',
  register_subcribe_newsletter_notnow: 'Not now',
  device_manager_load_failed: 'Failed to load.',
  body_shape_detection_collecting_finished_txt:
    'Set up body-shape detection now to receive event messages labeled with their names.',
  body_shape_detection_collecting_finished_title: 'Image collection completed.',
  add_device_free_trail_receive_cancel_button: 'Later',
  play_module_click_to_try_again: 'Click and try again.',
  panel_more: 'More',
  'service.introduce.title': 'Level up your security',
  device_setting_refresh: 'Refresh',
  'button.Later': 'Later',
  'button.enablePlan': 'Activate',
  play_zoravezav_guidance_popup_slogan: 'Backup important snapshots of every alert',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav automatically captures and saves snapshots of alarm events to the cloud, you can view snapshot albums and daily event playback anytime, anywhere, without worrying about device offline or SD card damage.',
  common_services: 'Services',
  playback_service_button: 'Why {{param0}}？',
  services_no_available_services_yet: 'No services yet',
  service_traffic_management_remaining_data: 'Remaining:',
  service_traffic_management_total_data: 'Total:',
  pc_unlimited: 'Unlimited',
  common_network_anomaly: 'Network error, please refresh and try again.',
  play_service_qzlife_deactivated_introduction:
    'virove dero is an optional premium subscription that empowers your virove dero camera with more advanced features and levels up your home security.',
}
