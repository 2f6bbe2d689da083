// All classic controls, for the gallery. Everybody else imports them from their files, so that a screen
// brings along no more than it shows.
export { LazyLoadScrollView } from '#/components/common/LazyLoadScrollView';
export { PagingFlatList } from '#/components/common/PagingFlatList';
export { appImages } from '#/resources/icons/app-images';
export { getCountryPicture } from '#/resources/icons/logos';
export { Accordion } from './Accordion';
export { type AppPieces, AppPiecesContext } from './app-pieces';
export { BasketBadge } from './BasketBadge';
export { BottomSheet } from './BottomSheet';
export { BottomSheetModal } from './BottomSheetModal';
export { Button } from './Button';
export { ButtonLeftArrow } from './ButtonLeftArrow';
export { ButtonRightArrow } from './ButtonRightArrow';
export { CardView } from './CardView';
export { CarouselCard } from './CarouselCard';
export { CheckBox } from './CheckBox';
export { CircleButton } from './CircleButton';
export { ControlledTextCheckBox } from './ControlledTextCheckBox';
export { Carousel, CarouselType } from './carousel/Carousel';
export { Divider } from './Divider';
export { EmptyRecord } from './EmptyRecord';
export { FastImage, type ImageSource } from './FastImage';
export { type FlashListRef, FlatList } from './FlatList';
export { GameWarningModal } from './GameWarningModal';
export { H6 } from './H6';
export { HeaderTitle } from './HeaderTitle';
export { Icon } from './Icon';
export { ImageView as Image } from './ImageView';
export { ItemSeparator } from './ItemSeparator';
export { iconFamilies } from './icon-families';
export { LazyLoadWrapper } from './LazyLoadWrapper';
export { LinearGradientWrapper } from './LinearGradientWrapper';
export { LinkButton } from './LinkButton';
export { Loader, type LoaderHandle, LoaderWithRef } from './Loader';
export { Modal } from './Modal';
export { NavigationModalWrapper } from './NavigationModalWrapper';
export { OverlayBox } from './OverlayBox';
export { OverlayModal } from './OverlayModal';
export { PromotionTagWrapper } from './PromotionTagWrapper';
export { ReactRadialGradient } from './RadialGradient';
export { RadioButton } from './RadioButton';
export { RewardPointsLabel } from './RewardPointsLabel';
export { RichText } from './RichText';
export { SafeView } from './SafeView';
export { ScaleProgressBar, type ScaleProgressBarProps } from './ScaleProgressBar';
export { ScrollView } from './ScrollView';
export { SecondaryLinkButton } from './SecondaryLinkButton';
export { SimpleCheckBox } from './SimpleCheckBox';
export { Spinner } from './Spinner';
export { SVGButton } from './SVGButton';
export { Switch } from './Switch';
export { Text } from './Text';
export { TextCheckBox } from './TextCheckBox';
export { TextField } from './TextField';
export { TextInput } from './TextInput';
export { Title } from './Title';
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
export { WavyBorder } from './WavyBorder';
