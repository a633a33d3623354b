import {createIcon} from '@app/ui/glyph'
import {checkboxGlyphs} from './checkboxGlyphs'
import {pictureGlyphs} from './inspectionGlyphs'
import {markGlyphs} from './markGlyphs'
import {planGlyphs} from './planGlyphs'

/** Icons of the plan store. */
export const PlanIcon = createIcon({...planGlyphs, ...markGlyphs, ...pictureGlyphs, ...checkboxGlyphs})
