import {type MonitoredProps, PerfMonitor} from '@app/runtime/perf/PerfMonitor'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {DirectedView} from '@app/ui/DirectedView'
import {useOffers} from '../common/useOffers'
import {serviceTab} from './listViews'
import {ServiceList} from './ServiceList'

/** Services tab of the professional live view. */
export const ServiceListPro = PerfMonitor(Tab)

function Tab({onLoadComplete}: MonitoredProps) {
  const {colors, isRTL} = usePluginTheme()
  const offers = useOffers(serviceTab, onLoadComplete)
  return (
    <DirectedView rtl={isRTL} style={{flex: 1, backgroundColor: colors.c43}}>
      <ServiceList view={serviceTab} offers={offers} />
    </DirectedView>
  )
}
