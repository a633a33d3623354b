/**
 * The plug-ins, each with its entry module, its key in the host app, the component to open first, and the text that
 * appears there while the server doesn't respond.
 */
export const plugins = {
  scenes: {
    entry: 'scenes/app/plugin.ts',
    moduleKey: 'ZadudidarazUrede',
    opens: 'Home',
    shows: 'My Scenes',
  },
  agent: {
    entry: 'agent/app/plugin.ts',
    moduleKey: 'ZUZedoz',
    opens: 'MVAgentPage',
    shows: 'How can I help you today?',
  },
  showcase: {
    entry: 'showcase/app/plugin.ts',
    moduleKey: 'RivuzizIrezez',
    opens: 'ItemScreen',
    shows: 'Sorry, no product found',
  },
  planstore: {
    entry: 'planstore/app/plugin.ts',
    moduleKey: 'protect-rn',
    opens: 'vipStrategyIndex',
    shows: 'My Cameras',
  },
  offers: {
    entry: 'offers/recommend/app/plugin.ts',
    moduleKey: 'AddserviceRecommend',
    opens: 'AddServiceRecommendBannerNew',
    shows: 'Level up your security',
  },
  myservices: {
    entry: 'offers/mine/app/plugin.ts',
    moduleKey: 'MyVasRecommend',
    opens: 'AddServiceRecommendFromMy',
    shows: 'Level up your security',
  },
}

/** Plain page whose startup time `measure.mjs` compares with the plug-ins' times. */
export const yardstick = {entry: 'workbench/yardstick/yardstick.tsx', opens: 'Yardstick', shows: 'Row 10'}
