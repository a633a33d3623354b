/** The user's services on the app's own page. */
export const myServices = [
  {
    chargeType: 'vipStrategy',
    title: 'Cloud plan',
    desc: 'Every recording is kept for 30 days',
    status: 'using',
    hasFree: false,
    url: 'common/startModule?mk=protect-rn&mn=vipStrategyIndex',
  },
  {
    chargeType: 'aiInsightStrategy',
    title: 'AI insight',
    desc: 'Ask what happened while you were away',
    status: 'notExist',
    hasFree: true,
    url: 'common/startModule?mk=protect-rn&mn=vipStrategyServiceIntroduce',
  },
]
