import {text} from '@app/runtime/parse/fields'
import {records} from './fields'

/** Benefit of a plan, as shown in lists. */
export interface Benefit {
  rightsType: string
  rightsName: string
  /** HTML. */
  descr: string
  imgUrl: string
}

export const parseBenefits = (raw: unknown): Benefit[] =>
  records(raw).map(({rightsType, rightsName, descr, imgUrl}) => ({
    rightsType: text(rightsType),
    rightsName: text(rightsName),
    descr: text(descr),
    imgUrl: text(imgUrl),
  }))
