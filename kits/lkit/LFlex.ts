export {Flex as LFlex} from '@app/ui/Flex'
