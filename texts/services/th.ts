export default {
  common_notice: 'ข้อควรทราบ',
  common_cancel: 'ยกเลิก',
  common_confirm: 'ตกลง',
  loaded_failure_and_retry: 'โหลดไม่สำเร็จ โปรดลองอีกครั้ง',
  common_retry: 'ลองอีกครั้ง',
  common_close: 'ปิด',
  'service.introduce.faq': 'คำถามที่พบบ่อย',
}
