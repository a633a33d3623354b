import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {type RawGoods, toGoods} from '../../core/goods/toGoods'
import {records} from '../../core/records/fields'
import type {Trial} from '../types'

const MOST_BENEFITS = 4

const readSpec = (raw: unknown) => {
  const {level, serviceTime, channelNum} = recordOf(raw) ?? {}
  return {level: text(level), serviceTime: number(serviceTime) ?? 0, channelNum: number(channelNum) ?? 0}
}

/** Converts a raw trial from the server. The plan itself is described in `specObject`. */
export function toTrial(raw: Record<string, unknown>): Trial {
  const {level, serviceTime, channelNum} = readSpec(raw.specObject)
  const rights = records(raw.rightsDescList)
  const goods = toGoods({...raw, level, serviceTime, channelNum, renewFlag: 'renew'} as RawGoods)
  return {
    ...goods,
    trial: readSpec(raw.firstFreeSpecObject),
    title: text(raw.title),
    goodsIndexId: text(raw.goodsIndexId),
    rightInstIds: rights.map(({rightsInstId}) => text(rightsInstId)).filter(Boolean),
    benefits: rights.slice(0, MOST_BENEFITS).map(({text: name, picture}) => ({text: text(name), icon: text(picture)})),
  }
}
