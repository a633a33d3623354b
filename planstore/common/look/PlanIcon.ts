import {createIcon} from '@app/ui/glyph'
import {checkboxGlyphs} from './checkboxGlyphs'
import {pictureGlyphs} from './inspectionGlyphs'
import {markGlyphs} from './markGlyphs'
import {planGlyphs} from './planGlyphs'

/** The plan store's own symbols. */
export const PlanIcon = createIcon({...planGlyphs, ...markGlyphs, ...pictureGlyphs, ...checkboxGlyphs})
