/** Colors of each service's card, and the parts of its resource keys and image names that identify the service. */
export const serviceStyles = {
  vipStrategy: {
    titleColor: '#37578D',
    badgeColors: ['#4F78FF', '#A8BCFF'],
    resourceName: 'vipStrategy',
    rowImageName: 'vip',
    wideImageName: 'vipStrategy',
  },
  zoravEzavStrategy: {
    titleColor: '#5E3E9A',
    badgeColors: ['#C291FF', '#B4BCFF'],
    resourceName: 'zoravEzav',
    rowImageName: 'zoravEzav',
    wideImageName: 'zoravezav',
  },
  aiInsightStrategy: {
    titleColor: '#37578D',
    badgeColors: ['#83AAFF', '#4BE4FF'],
    resourceName: 'aiInsight',
    rowImageName: 'aiIinsight',
    wideImageName: 'aiinsight',
  },
} as const

export const hasOwnStyle = (kind: string): kind is keyof typeof serviceStyles => Object.hasOwn(serviceStyles, kind)

/** Returns the style of a service. Services without a style of their own look like the cloud plan. */
export const getServiceStyle = (kind: string) => serviceStyles[hasOwnStyle(kind) ? kind : 'vipStrategy']
