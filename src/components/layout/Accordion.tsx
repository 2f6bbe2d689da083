import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon, type IconProps } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { spacedRow, widthPercent } from '#/utils/viewport';

export interface AccordionProps {
  title?: string;
  /** With `showExpandedTitle`: the title while the section is open. */
  expandedTitle?: string;
  showExpandedTitle?: boolean;
  /** Replaces the title. */
  headerChildren?: ReactNode;
  /** Content of the section. */
  Children?: ReactNode;
  /** Initial state: true for expanded. */
  showList?: boolean;
  /** True while the section is expanded, if the parent component controls that. */
  showListState?: boolean;
  toggleExpand?: () => void;
  removeHeader?: boolean;
  /** True for the last of several sections, which has no line below. */
  lastChild?: boolean;
  /** Style of the line below a section that isn't the last. */
  seperatorStyle?: StyleProp<ViewStyle>;
  lastChild_seperatorStyle?: StyleProp<ViewStyle>;
  iconType?: IconProps['type'];
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the title's row, named after the questions of the FAQ. */
  questionRow?: StyleProp<ViewStyle>;
  /** Style of the button that is the title. */
  questionBtn?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  iconRight?: StyleProp<TextStyle>;
  /** Style of the content. */
  answerRow?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A section that opens and closes on a press of its title. */
export function Accordion({
  title,
  expandedTitle,
  showExpandedTitle = false,
  headerChildren,
  Children,
  showList = false,
  showListState,
  toggleExpand,
  removeHeader = false,
  lastChild = false,
  seperatorStyle,
  lastChild_seperatorStyle,
  iconType = Icon.Types.Ionicons,
  containerStyle,
  questionRow,
  questionBtn,
  titleStyle,
  iconRight,
  answerRow,
  testID,
}: AccordionProps) {
  const [isOwnOpen, setOwnOpen] = useState(showList);
  const isOpen = showListState ?? isOwnOpen;
  const toggle = () => {
    setOwnOpen(!isOpen);
    toggleExpand?.();
  };
  const shownTitle = isOpen && showExpandedTitle ? expandedTitle : title;
  return (
    <View
      style={[
        styles.section,
        lastChild ? [styles.last, lastChild_seperatorStyle] : seperatorStyle,
        containerStyle,
      ]}
      testID={testID}
    >
      {!removeHeader && (
        <View style={questionRow}>
          <TouchableWrapper
            aria-expanded={isOpen}
            aria-label={shownTitle}
            onPress={toggle}
            style={[styles.header, questionBtn]}
          >
            {headerChildren ?? <Text style={[styles.title, titleStyle]}>{shownTitle}</Text>}
            <Icon
              type={iconType}
              name={isOpen ? 'chevron-up' : 'chevron-down'}
              style={[styles.icon, iconRight]}
            />
          </TouchableWrapper>
        </View>
      )}
      {isOpen && <View style={answerRow}>{Children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { borderBottomWidth: 1, borderBottomColor: color._E0E4E8 },
  last: { borderBottomWidth: 0 },
  header: { minHeight: 48, ...spacedRow, gap: widthPercent(3) },
  title: { flex: 1, ...typography('SourceSansProSemiBold', 4, color._171717) },
  icon: { fontSize: 20, color: theme.PRIMARY_COLOR },
});
