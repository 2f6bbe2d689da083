export { ImagePicker } from '#/components/media/ImagePicker';
export { ImageUpload } from '#/components/media/ImageUpload';
export { MediaControls } from '#/components/media/MediaControls';
export { OcelisImagePicker } from '#/components/media/OcelisImagePicker';
export { ContainerView } from './ContainerView';
export { CountDisplayCard } from './CountDisplayCard';
export { type CustomAlertHandle, CustomAlertModal } from './CustomAlertModal';
export { cardStyle } from './card-style';
export { EmptyResult } from './EmptyResult';
export { FilterWrapper } from './FilterWrapper';
export { HeaderSearchBar } from './HeaderSearchBar';
export { KeyboardAwareBottomSheet } from './KeyboardAwareBottomSheet';
export { default as notificationSearchStyles } from './notification-search-styles';
export { ScrollToTop } from './ScrollToTop';
export { SectionHeader } from './SectionHeader';
export { SeeAllLabel } from './SeeAllLabel';
export { SeeAllWrapper } from './SeeAllWrapper';
export { TabBar } from './TabBar';
export { TextWithIcon } from './TextWithIcon';
export {
  TransparentBackgroundModal,
  type TransparentBackgroundModalHandle,
} from './TransparentBackgroundModal';
export { useScrollToTop } from './use-scroll-to-top';
export { VideoCard } from './VideoCard';
export { VideoPlayerControls } from './VideoPlayerControls';
