export {Pager as LCarousel, type PagerProps as LCarouselProps} from '@app/ui/Pager'
