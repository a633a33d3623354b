import {getImageUrl} from '../originPlaceholder'
import type {Fields} from '../types'
import type {Service} from './data/services'

const backgrounds = {
  vipStrategy: 'offer vipStrategy',
  zoravEzavStrategy: 'offer zoravezav',
  aiInsightStrategy: 'offer aiinsight',
  networkCardStrategy: 'offer network',
}

/** Converts a service to the format for banners in the live view. */
export const toBannerRecord = ({kind, name, text, status, label, level, link, freePlanUrl}: Service): Fields => ({
  chargeType: kind,
  chargeName: name,
  desc: text,
  status,
  statusDesc: label,
  level,
  chargeUrl: link,
  hasFree: freePlanUrl !== undefined,
  freeUrl: freePlanUrl,
})

/** Converts a service to the format for service lists and storage cards. */
export const toServiceRecord = (service: Service): Fields => {
  const {kind, name, text, status, label, link, freePlanUrl, settingsUrl, benefits = [], dataVolume} = service
  return {
    chargeType: kind,
    name,
    desc: text,
    storategyManageDesc: text,
    storageManageBackImg: '',
    status,
    statusTitle: label,
    statusDesc: status === 'notExist' ? '' : text,
    strategyStatusDesc: status === 'expired' ? 'Expired last week' : undefined,
    backImg: getImageUrl(backgrounds[kind]),
    url: link,
    freeFlag: freePlanUrl !== undefined,
    freeUrl: freePlanUrl,
    settingUrl: settingsUrl,
    rightsList: benefits.map(({type, title, icon, link}) => ({
      rightsType: type,
      rightsName: title,
      rightsDesc: title,
      rightsImg: icon,
      rightsTabImg: icon,
      rightsUrl: link,
    })),
    infoDescList: benefits.map(({title, text, icon}) => ({name: title, desc: text, img: icon})),
    strategySpec: dataVolume,
  }
}
