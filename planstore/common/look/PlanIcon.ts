import {createIcon} from '@app/ui/glyph'
import {checkboxGlyphs} from './checkboxGlyphs'
import {imageQualityGlyphs} from './inspectionGlyphs'
import {planGlyphs} from './planGlyphs'
import {sharedGlyphs} from './sharedGlyphs'

/** Icons of the plan store. */
export const PlanIcon = createIcon({...planGlyphs, ...sharedGlyphs, ...imageQualityGlyphs, ...checkboxGlyphs})
