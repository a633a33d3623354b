import {testCorruptResponses} from './testCorruptResponses'

testCorruptResponses(['empty', 'nothing', 1, 2])
