/** A named part of a plug-in's store: its state, the reducers that change it and the effects that do more. */
export {createModel, type Models} from '@rematch/core'
