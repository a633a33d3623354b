import {testCorruptResponses} from './testCorruptResponses'

testCorruptResponses([3, 4, 5])
