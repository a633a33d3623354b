import {reportError} from '@app/runtime/errors/reportError'
import {useState} from 'react'
import {parseRecords} from '../../core/records/fields'
import {getGoodsRightsContrast} from '../../core/services/goods'
import {useGoodsContext} from './useGoodsContext'

/** Holds the differences between the grades. No screen shows them yet. If loading fails, the previous ones stay. */
export function useGoodsRightsContrast() {
  const {chargeType} = useGoodsContext()
  const [goodsRightsContrast, setContrast] = useState<Record<string, unknown>[]>([])

  async function fetchRightsContrast() {
    const response = await getGoodsRightsContrast({chargeType})
    const contrast = parseRecords(response?.list)
    if (contrast.length) setContrast(contrast)
  }
  return {goodsRightsContrast, loadRightsContrast: () => fetchRightsContrast().catch(reportError)}
}
