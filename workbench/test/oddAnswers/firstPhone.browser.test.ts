import {sweep} from './sweep'

sweep(['empty', 'nothing', 1, 2])
