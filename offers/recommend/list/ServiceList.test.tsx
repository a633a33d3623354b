import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {render, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {OfferRoot} from '../app/plugin'

test.each(['AddserviceRecommendListPro', 'AddServiceRecommendPage'])(
  '%s renews the looks of running promotions, after its own services',
  async component => {
    const phone = simulatePhone()
    render(<OfferRoot component={component} hostProps={{containerKey: component, ext: '{"did": "d1"}'}} />)
    const asked = () => phone.entries('request').map(({method}) => method)
    await waitFor(() =>
      expect(asked()).toEqual([
        'vas.appmanage.GetGeneralVasServiceStrategyInfo',
        'vas.manage.GetGeneralResourceByType',
      ]),
    )
  },
)
