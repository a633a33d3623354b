/**
 * Returns the order fields that link an App Store order to the plan it replaces, and to the plan that the user first
 * wanted to upgrade, if that was another one.
 */
export const channelOrderFields = (operateNo: string | undefined, cancelOperateNo?: string): object => ({
  operateNo,
  ...(cancelOperateNo && {scene: 'GUIDE_CANCEL', cancelOperateNo}),
})
