import {recordsOf} from '@app/runtime/read/recordsOf'
import {RecommendSceneSupportType} from '../../common/scene/recommendTypeTables'

export type Template = (typeof RecommendSceneSupportType)[number] & {
  recommendSceneType: number | string
  triggerType?: 'manual' | 'auto'
  scenePic?: string
  sceneBigPic?: string
}

/**
 * Parses the templates in a response and adds the texts, images and colors of each type. Drops types that this version
 * doesn't know.
 */
export function readTemplates(reply: unknown): Template[] {
  if (typeof reply !== 'object' || reply === null) throw new Error('No templates')
  const {recommendIfEnableList} = reply as {recommendIfEnableList?: unknown}
  return recordsOf<Template>(recommendIfEnableList).flatMap(template => {
    const look = RecommendSceneSupportType[template.recommendSceneType as number]
    if (!look) return []
    const pictures = {scenePic: addressOf(template.scenePic), sceneBigPic: addressOf(template.sceneBigPic)}
    return {...template, ...pictures, ...look} as Template
  })
}

const addressOf = (picture: unknown) => (typeof picture === 'string' ? picture : '')
