export default {
  common_notice: 'Thông báo',
  common_cancel: 'Hủy',
  common_confirm: 'OK',
  loaded_failure_and_retry: 'Không tải được. Vui lòng thử lại.',
  common_retry: 'Thử lại',
  common_close: 'Đóng',
  'service.introduce.faq': 'Câu hỏi thường gặp',
}
