import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { centered, surface, widthPercent } from '#/utils/viewport';

interface YourOrdersTabProps {
  firstTabText?: string;
  secondTabText?: string;
  onOnlineOrders: () => void;
  onDeliveredOrders: () => void;
  /** The tab that is open at the start. */
  startTab?: 'online' | 'delivered';
  /** Style of each tab. */
  tabStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The two tabs of the order history. */
export function YourOrdersTab({
  firstTabText,
  secondTabText,
  onOnlineOrders,
  onDeliveredOrders,
  startTab = 'online',
  tabStyle,
  containerStyle,
}: YourOrdersTabProps) {
  const [active, setActive] = useState<string>(startTab);
  const tabs = [
    {
      id: 'online',
      text: firstTabText,
      onOpen: onOnlineOrders,
      testID: 'online_orders_tab',
    },
    {
      id: 'delivered',
      text: secondTabText,
      onOpen: onDeliveredOrders,
      testID: 'delivered_orders_tab',
    },
  ];
  return (
    <View role="tablist" testID="tb_your_orders_tab" style={[styles.row, containerStyle]}>
      {tabs.map(({ id, text, onOpen, testID }) => {
        const isActive = id === active;
        const open = () => {
          if (isActive) return;
          setActive(id);
          onOpen();
        };
        return (
          <TouchableWrapper
            key={id}
            role="tab"
            aria-selected={isActive}
            onPress={open}
            activeOpacity={isActive ? 1 : undefined}
            testID={testID}
            style={[styles.tab, isActive && styles.activeTab, tabStyle]}
          >
            <Text style={[styles.text, isActive && styles.activeText]}>{text}</Text>
          </TouchableWrapper>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: widthPercent(1), ...surface(color._E5F1FB, 25) },
  tab: {
    flex: 1,
    ...centered,
    minHeight: 44,
    paddingHorizontal: widthPercent(3),
    borderRadius: widthPercent(25),
  },
  activeTab: { backgroundColor: theme.PRIMARY_COLOR },
  text: { textAlign: 'center', ...typography('SourceSansProRegular', 'body', theme.PRIMARY_COLOR) },
  activeText: { fontFamily: SourceSansProSemiBold, color: color._WHITE },
});
