// The controls of the new design by the names that screens know them by. Inside the components
// modules import each other directly.

export { AnnouncementCard } from '#/components/cards/AnnouncementCard';
export { BadgeWithIcon } from '#/components/cards/BadgeWithIcon';
export { NewHelplineCard as HelplineCard } from '#/components/cards/NewHelplineCard';
export { PressableCarouselCard } from '#/components/cards/PressableCarouselCard';
export { PressableTextWithImageCard } from '#/components/cards/PressableTextWithImageCard';
export { ScaleProgressBarWithLabel } from '#/components/cards/ScaleProgressBarWithLabel';
export { ImageCarouselViewer } from '#/components/media/ImageCarouselViewer';
export { ImageVideoCarousel } from '#/components/media/ImageVideoCarousel';
export { TouchableImage } from '#/components/media/TouchableImage';
export { VideoCard } from '#/components/media/VideoCard';
export { VideoPlayer } from '#/components/media/VideoPlayer';
export { VideoPlayerControls } from '#/components/media/VideoPlayerControls';
export { Avatar, AvatarGroup } from '#/design-system/components/Avatar';
export { Badge } from '#/design-system/components/Badge';
export { Button } from '#/design-system/components/Button';
export { Checkbox } from '#/design-system/components/Checkbox';
export { Feedback } from '#/design-system/components/Feedback';
export { Legend } from '#/design-system/components/Legend';
export { Link } from '#/design-system/components/Link';
export { RadioButton } from '#/design-system/components/RadioButton';
export { Switcher } from '#/design-system/components/Switcher';
export { Toggle } from '#/design-system/components/Toggle';
export { ButtonIcon } from './ButtonIcon';
export { Carousel } from './Carousel';
export { CarouselCard } from './CarouselCard';
export { Chip } from './Chip';
export { Dot } from './Dot';
export { HighlightPanel } from './HighlightPanel';
export { Icon } from './Icon';
export { Label } from './Label';
export { Switch } from './Switch';
export { Tag } from './Tag';
