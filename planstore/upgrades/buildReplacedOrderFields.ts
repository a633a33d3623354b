/**
 * Returns the order fields that link an App Store order to the plan it replaces. If the user first wanted to upgrade
 * another plan, the fields name that one, too.
 */
export const buildReplacedOrderFields = (operateNo: string | undefined, cancelOperateNo?: string): object => ({
  operateNo,
  ...(cancelOperateNo && {scene: 'GUIDE_CANCEL', cancelOperateNo}),
})
