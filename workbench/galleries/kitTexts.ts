import {mergeTables, type Tables} from '@app/texts/createTables'
import {labelTables} from '@app/texts/labels/tables'

const files = Object.values(import.meta.glob<Record<string, Tables>>('../../texts/*/tables.ts', {eager: true}))

/** Translations of all plug-ins, because some kit components show texts of their own. */
export const kitTexts: Tables = mergeTables(labelTables, ...files.flatMap(file => Object.values(file)))
