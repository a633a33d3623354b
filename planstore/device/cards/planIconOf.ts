import {type PictureName, picture} from '../../core/pictures'

const icons: Record<string, PictureName> = {
  basic: 'icon_basicplan',
  plus: 'icon_plusplan',
  entry: 'icon_entryplan',
  starter: 'icon_starterplan',
  aiinsight: 'icon_aiInsightplan',
  pro: 'icon_proplan',
}

/** The picture of a plan's grade; Basic's for one that has none. */
export const planIconOf = (grade: string) =>
  picture((Object.hasOwn(icons, grade.toLowerCase()) && icons[grade.toLowerCase()]) || 'icon_basicplan')
