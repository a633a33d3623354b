import {labelTables} from '@app/texts/labels/tables'
import {joinTables, type Tables} from '@app/texts/tablesOf'

const files = Object.values(import.meta.glob<Record<string, Tables>>('../../texts/*/tables.ts', {eager: true}))

/** Translations of all plug-ins, because some kit components show texts of their own. */
export const kitTexts: Tables = joinTables(labelTables, ...files.flatMap(file => Object.values(file)))
