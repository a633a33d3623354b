import {parseString} from '@app/runtime/parse/fields'
import {parseRecords} from './fields'

/** Benefit of a plan, as shown in lists. */
export interface Benefit {
  rightsType: string
  rightsName: string
  /** HTML. */
  descr: string
  imgUrl: string
}

export const parseBenefits = (raw: unknown): Benefit[] =>
  parseRecords(raw).map(({rightsType, rightsName, descr, imgUrl}) => ({
    rightsType: parseString(rightsType),
    rightsName: parseString(rightsName),
    descr: parseString(descr),
    imgUrl: parseString(imgUrl),
  }))
