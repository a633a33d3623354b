import {PerfMonitor} from '@app/runtime/perf/PerfMonitor'
import {BannerStrip} from './BannerStrip'
import {bannerViews} from './bannerViews'

/** Strip on the standard live view. */
export const ServiceListBannerNew = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListBannerNew} {...monitor} />
))
/** Strip on the professional live view. */
export const ServiceListBannerPro = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListBannerPro} {...monitor} />
))
/** Strip for pet cameras. */
export const PetCareServiceMiddle = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.PetCareServiceMiddle} {...monitor} />
))
/** Strip on the doorbell page. */
export const ServiceListMiddle = PerfMonitor(monitor => (
  <BannerStrip view={bannerViews.ServiceListMiddle} {...monitor} />
))
