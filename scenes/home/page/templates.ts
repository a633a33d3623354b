import {RecommendSceneSupportType} from '../../common/recommendTypeTables'

export type Template = (typeof RecommendSceneSupportType)[number] & {
  recommendSceneType: number | string
  triggerType?: 'manual' | 'auto'
  scenePic?: string
  sceneBigPic?: string
}

/** The templates of a reply, each with its look. Types of a later version are left out. */
export function readTemplates(reply: unknown): Template[] {
  if (typeof reply !== 'object' || reply === null) throw new Error('No templates')
  const {recommendIfEnableList = []} = reply as {recommendIfEnableList?: Partial<Template>[]}
  return recommendIfEnableList.flatMap(template => {
    const look = RecommendSceneSupportType[template?.recommendSceneType as number]
    return look ? [{...template, ...look} as Template] : []
  })
}
