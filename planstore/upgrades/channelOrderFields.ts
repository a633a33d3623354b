/** Ties an App Store order to the plan that it replaces, and to one that the user wanted to change before. */
export const channelOrderFields = (operateNo: string | undefined, cancelOperateNo?: string): object => ({
  operateNo,
  ...(cancelOperateNo && {scene: 'GUIDE_CANCEL', cancelOperateNo}),
})
