/** Texts of the share sheet, the same in every language. */
export const shareTexts = {
  friends: 'WeChat Friends',
  moments: 'Moments',
  cancel: 'Cancel',
  missing: 'WeChat not installed!',
  title: 'Lucky Wheel',
}
