export { ContainerView } from './ContainerView';
export { type CustomAlertHandle, CustomAlertModal } from './CustomAlertModal';
export { cardStyle } from './card-style';
export { EmptyResult } from './EmptyResult';
export { FilterWrapper } from './FilterWrapper';
export { HeaderSearchBar } from './HeaderSearchBar';
export { KeyboardAwareBottomSheet } from './KeyboardAwareBottomSheet';
export { default as notificationSearchStyles } from './notification-search-styles';
export { ScrollToTop } from './ScrollToTop';
export { CountDisplayCard, SectionHeader } from './SectionHeader';
export { SeeAllLabel, SeeAllWrapper } from './SeeAll';
export { TabBar } from './TabBar';
export { TextWithIcon } from './TextWithIcon';
export {
  TransparentBackgroundModal,
  type TransparentBackgroundModalHandle,
} from './TransparentBackgroundModal';
export { useScrollToTop } from './use-scroll-to-top';
