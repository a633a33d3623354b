import {PerfMonitor} from '@app/runtime/perf/PerfMonitor'
import {BannerStrip} from './BannerStrip'
import {bannerViews} from './bannerViews'

/** On the live view of the standard layout. */
export const ServiceListBannerNew = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListBannerNew} {...monitor} />
))
/** On that of the professional one. */
export const ServiceListBannerPro = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListBannerPro} {...monitor} />
))
/** For cameras that watch pets. */
export const PetCareServiceMiddle = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.PetCareServiceMiddle} {...monitor} />
))
/** On the page of a doorbell. */
export const ServiceListMiddle = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListMiddle} {...monitor} />
))
