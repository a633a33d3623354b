import {labelTables} from '@app/texts/labels/tables'
import {joinTables, type Tables} from '@app/texts/tablesOf'

const files = Object.values(import.meta.glob<Record<string, Tables>>('../../texts/*/tables.ts', {eager: true}))

/** The texts of every plug-in: a kit shows some by itself. */
export const kitTexts: Tables = joinTables(labelTables, ...files.flatMap(file => Object.values(file)))
