import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  type BadgeDesign,
  PressableTextWithImageCard,
} from '#/components/buttons/PressableTextWithImageCard';
import { SeeAllLabel } from '#/components/buttons/SeeAllLabel';
import { Text } from '#/components/display/Text';
import { Spinner } from '#/components/feedback/Spinner';
import { ScrollView } from '#/components/layout/ScrollView';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { spacedRow, widthPercent } from '#/utils/viewport';

/** One activity of a section. Sections may add fields: `onPress` gets the whole record back. */
export interface ActivityCardItem {
  id: string;
  titleText?: string;
  descriptionText?: string;
  imagePath?: string | null;
  /** How often the user may still take part. */
  displayLimitText?: string;
  badgeText?: string;
  disabled?: boolean;
}

/** Changes that a design version makes to the badges of the cards. */
export interface BadgeIconDesignChanges {
  updateVariantColor?: boolean;
  showTriangle?: boolean;
  updateBadgeIconTagStyle?: boolean;
  updateBadgeTextColor?: boolean;
}

interface HeaderProps {
  title?: string;
  /** True if there is a page with all activities of the section. */
  showArrow?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

interface OpportunityActivityItemProps<Item> extends Pick<HeaderProps, 'title' | 'showArrow'> {
  data: readonly Item[];
  onPressMore?: () => void;
  onPressItem: (item: Item) => void;
  loading?: boolean;
  isShowBadgeIcon?: boolean;
  badgeIconDesignChanges?: BadgeIconDesignChanges;
}

/** Number of cards in a section; the others are on the page with all activities. */
const shownCards = 4;
/** Distance between the snap positions of the cards. */
export const snapToInterval = widthPercent(86) + widthPercent(2.5);

export function getBadgeDesign({
  showTriangle,
  updateBadgeIconTagStyle,
  updateBadgeTextColor,
  updateVariantColor,
}: BadgeIconDesignChanges): BadgeDesign {
  return {
    showTriangle,
    updateVariantColor,
    badgeIconTagStyle: updateBadgeIconTagStyle ? styles.roundBadge : undefined,
    badgeTextColor: updateBadgeTextColor ? COLOR.BLACK_TITLE : undefined,
  };
}

/** The first activities of one kind, side by side under their title. */
export function OpportunityActivityItem<Item extends ActivityCardItem>({
  title,
  showArrow,
  data,
  onPressMore,
  onPressItem,
  loading = false,
  isShowBadgeIcon,
  badgeIconDesignChanges = {},
}: OpportunityActivityItemProps<Item>) {
  const badgeDesign = getBadgeDesign(badgeIconDesignChanges);
  return (
    <View>
      <Header title={title} showArrow={showArrow} onPress={onPressMore} />
      <Spinner loading={loading} />
      <ScrollView
        horizontal
        snapToInterval={snapToInterval}
        decelerationRate="fast"
        contentContainerStyle={styles.cards}
      >
        {data.slice(0, shownCards).map((item, index) => (
          <PressableTextWithImageCard
            key={item.id}
            isCarousel
            index={index}
            size={data.length}
            title={item.titleText}
            description={item.descriptionText}
            imagePath={item.imagePath}
            displayLimitText={item.displayLimitText}
            badgeText={item.badgeText}
            disabled={item.disabled}
            isShowBadgeIcon={isShowBadgeIcon}
            badgeIconDesignChanges={badgeDesign}
            onPress={() => onPressItem(item)}
            testID={`activity_card_${item.id}`}
          />
        ))}
      </ScrollView>
    </View>
  );
}

function Header({ title, showArrow = false, onPress, containerStyle }: HeaderProps) {
  return (
    <View style={[styles.header, containerStyle]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {showArrow && <SeeAllLabel onPress={onPress} />}
    </View>
  );
}

OpportunityActivityItem.Header = Header;

const styles = StyleSheet.create({
  header: {
    ...spacedRow,
    gap: widthPercent(4),
    marginTop: widthPercent(6),
    marginBottom: widthPercent(2),
    paddingHorizontal: widthPercent(4),
  },
  title: { flexShrink: 1, ...typography('NotoSansBold', 'h6', COLOR.PRIMARY_TEXT) },
  cards: { paddingBottom: widthPercent(2) },
  roundBadge: { borderRadius: widthPercent(1), borderTopStartRadius: widthPercent(1) },
});
