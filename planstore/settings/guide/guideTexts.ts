/** Translation keys of the guide's titles and prefix of its name in analytics, by how the camera got its plan. */
export const guideTexts = {
  free: {success: 'result.freeStrategy.receive', setup: 'plan_activation_success_redirect_prompt', screen: 'vFree'},
  enable: {
    success: 'zoravezav_available_plan_activate_suc_toast',
    setup: 'plan_enable_success_redirect_activation',
    screen: 'vInventory',
  },
  purchase: {
    success: 'result.pay.success',
    setup: 'plan_payment_success_redirect_activation_oversea',
    screen: 'vPurchase',
  },
} as const
export type GuideReason = keyof typeof guideTexts

export const parseGuideReason = (pageType: unknown): GuideReason =>
  pageType === 'free' || pageType === 'enable' ? pageType : 'purchase'
