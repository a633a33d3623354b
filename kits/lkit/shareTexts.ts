/** Texts of the share sheet, which are in English for every language. */
export const shareTexts = {
  friends: 'WeChat Friends',
  moments: 'Moments',
  cancel: 'Cancel',
  missing: 'WeChat not installed!',
  title: 'Lucky Wheel',
}
