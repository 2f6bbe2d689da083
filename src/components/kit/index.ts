// The classic controls by the names that screens know them by. Inside this folder modules import each
// other directly.
export { LazyLoadScrollView } from '#/components/common/LazyLoadScrollView';
export { PagingFlatList } from '#/components/common/PagingFlatList';
export { appImages } from '#/resources/icons/app-images';
export { getCountryPicture } from '#/resources/icons/logos';
export { Accordion } from './Accordion';
export { ButtonLeftArrow, ButtonRightArrow, SVGButton } from './ArrowButtons';
export { type AppPieces, AppPiecesContext } from './app-pieces';
export { BottomSheet } from './BottomSheet';
export { BottomSheetModal } from './BottomSheetModal';
export {
  BasketBadge,
  CardView,
  CircleButton,
  Divider,
  ItemSeparator,
  LazyLoadWrapper,
  LinearGradientWrapper,
  OverlayBox,
  PromotionTagWrapper,
} from './Boxes';
export { Button } from './Button';
export { CarouselCard } from './CarouselCard';
export { CheckBox, ControlledTextCheckBox, SimpleCheckBox, TextCheckBox } from './CheckBox';
export { Carousel, CarouselType } from './carousel/Carousel';
export { FastImage, type ImageSource, ImageView as Image } from './FastImage';
export { type FlashListRef, FlatList } from './FlatList';
export { GameWarningModal } from './GameWarningModal';
export { Icon } from './Icon';
export { iconFamilies } from './icon-families';
export { LinkButton, SecondaryLinkButton } from './LinkButton';
export { Loader, type LoaderHandle, LoaderWithRef } from './Loader';
export { Modal } from './Modal';
export { NavigationModalWrapper } from './NavigationModalWrapper';
export { OverlayModal } from './OverlayModal';
export { ReactRadialGradient } from './RadialGradient';
export { RadioButton } from './RadioButton';
export { RewardPointsLabel } from './RewardPointsLabel';
export { RichText } from './RichText';
export { SafeView } from './SafeView';
export { ScrollView } from './ScrollView';
export { Switch } from './Switch';
export { Text } from './Text';
export { TextField } from './TextField';
export { TextInput } from './TextInput';
export { EmptyRecord, H6, HeaderTitle, Title, WavyBorder } from './Titles';
export {
  TapGestureWrapper,
  TapGestureWrapper as ButtonWrapper,
  TouchableWrapper,
} from './Touchable';
export {
  COLOR,
  color,
  GRADIENT_COLORS,
  noInternetModalStyles,
  StatusBarStyle,
  theme,
} from './theme/colors';
export * from './theme/fonts';
export * from './theme/ui-constants';
