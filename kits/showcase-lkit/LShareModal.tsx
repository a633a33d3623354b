import {type LShareModalProps, LShareModal as ShareModal} from '../lkit/LShareModal'

export type {LShareModalProps}

/** Texts of the share sheet, which are in Chinese for every language. */
const texts = {
  friends: '微信好友',
  moments: '朋友圈',
  cancel: '取消',
  missing: '未安装微信!',
  title: '幸运大转盘',
}

/** Share sheet of `lkit`, with Chinese texts. */
export const LShareModal = (props: LShareModalProps) => <ShareModal texts={texts} {...props} />
