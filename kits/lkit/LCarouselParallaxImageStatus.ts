export const LCarouselParallaxImageStatus = {Loading: 1, Loaded: 2, Failed: 3} as const

export type LCarouselParallaxImageStatus =
  (typeof LCarouselParallaxImageStatus)[keyof typeof LCarouselParallaxImageStatus]
