import {testCorruptResponses} from './testCorruptResponses'

testCorruptResponses([6, 7, 8])
