/**
 * Defines the Vietnamese texts of the service offers as a flat object of constant strings. "Để
 * sau" answers for three keys, register_subcribe_newsletter_notnow,
 * add_device_free_trail_receive_cancel_button and 'button.Later', so the shown text does not tell
 * which entry a screen uses; look for the key when changing one of them. The question for
 * playback_service_button includes the verb "chọn", to choose, so with "X" it reads "Tại sao chọn
 * X?" and the value should be the bare name of a service. Accents are part of the words and change
 * their meaning, so the file has to be saved in an encoding that keeps them, such as UTF-8.
 */
export default {
  service_use_body_shape_detection_popup_title: 'Đã bật quyền lợi đặc biệt',
  service_use_body_shape_detection_popup_txt: 'Bạn có muốn hệ thống tự động thu thập hình ảnh vóc dáng không?',
  body_shape_detection_still_no_pics_popup:
    'Không đủ hình ảnh để tạo cơ sở dữ liệu vóc dáng. Vui lòng kiểm tra xem camera có quay được toàn thân người không, rồi tự tạo cơ sở dữ liệu sau.',
  service_use_body_shape_detection_collect_now: 'Bật',
  mobile_common_confirm: 'Xác nhận',
  service_build_colorful_blocks_message: 'John đang xếp những khối gỗ nhiều màu trong phòng khách.',
  homepage_bluetooth_popup_add_button: 'Thêm',
  register_subcribe_newsletter_notnow: 'Để sau',
  device_manager_load_failed: 'Không tải được.',
  body_shape_detection_collecting_finished_txt:
    'Cài đặt nhận diện vóc dáng ngay để tin nhắn sự kiện ghi rõ tên từng người.',
  body_shape_detection_collecting_finished_title: 'Đã thu thập xong hình ảnh.',
  add_device_free_trail_receive_cancel_button: 'Để sau',
  play_module_click_to_try_again: 'Nhấn để thử lại.',
  panel_more: 'Xem thêm',
  'service.introduce.title': 'Nâng tầm an ninh của bạn',
  device_setting_refresh: 'Làm mới',
  'button.Later': 'Để sau',
  'button.enablePlan': 'Kích hoạt',
  play_zoravezav_guidance_popup_slogan: 'Sao lưu ảnh chụp quan trọng của mọi cảnh báo',
  play_service_zoravezav_deactivated_introduction:
    'ZoravEzav tự động chụp và lưu ảnh của các sự kiện báo động lên đám mây. Bạn có thể xem album ảnh và phát lại sự kiện hằng ngày mọi lúc, mọi nơi mà không lo thiết bị ngoại tuyến hay thẻ SD bị hỏng.',
  common_services: 'Dịch vụ',
  playback_service_button: 'Tại sao chọn {{param0}}?',
  services_no_available_services_yet: 'Chưa có dịch vụ nào',
  service_traffic_management_remaining_data: 'Còn lại:',
  service_traffic_management_total_data: 'Tổng:',
  pc_unlimited: 'Không giới hạn',
  common_network_anomaly: 'Lỗi mạng, vui lòng làm mới và thử lại.',
  play_service_qzlife_deactivated_introduction:
    'virove dero là gói đăng ký cao cấp tùy chọn, mang đến nhiều tính năng nâng cao hơn cho camera virove dero và tăng cường an ninh cho ngôi nhà của bạn.',
}
