import type { ComponentType, ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/display/Text';
import type { HeaderProps } from '#/components/header/Header';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { fill, widthPercent } from '#/utils/viewport';
import { Loader } from '../feedback/Loader';
import { SafeView } from './SafeView';
import { ScrollView } from './ScrollView';

interface HeaderSectionProps {
  title?: string;
  subtitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
}

export interface ContainerViewProps {
  testID?: string;
  toolbarTitle?: string;
  /** The heading of the content; its `onLayout` is called for the header bar. */
  header?: HeaderSectionProps & { onLayout?: (event: LayoutChangeEvent) => void };
  /** Further props of the header bar. */
  headerProps?: HeaderProps;
  /** Wraps the header bar, to add a background or a shadow. */
  HeaderWrapper?: ComponentType<{ children?: ReactNode }>;
  loader?: Pick<Parameters<typeof Loader>[0], 'loading' | 'type' | 'withModal'>;
  children?: ReactNode;
  renderModals?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  disableScrollView?: boolean;
}

/** The frame of a content screen: header bar, heading, content, loader and pop-ups. */
export function ContainerView({
  testID = '',
  toolbarTitle,
  header: { onLayout, ...heading } = {},
  headerProps,
  HeaderWrapper = View,
  loader,
  children,
  renderModals,
  containerStyle,
  disableScrollView = false,
}: ContainerViewProps) {
  const content = (
    <>
      <HeaderSection {...heading} />
      {children}
    </>
  );
  return (
    <SafeView style={[styles.screen, containerStyle]}>
      <HeaderWrapper>
        <ScreenHeader
          headerText={toolbarTitle}
          testID={`container_view_header_${testID}`}
          onLayout={onLayout}
          {...headerProps}
        />
      </HeaderWrapper>
      {disableScrollView ? <View style={fill}>{content}</View> : <ScrollView>{content}</ScrollView>}
      <Loader {...loader} />
      {renderModals?.()}
    </SafeView>
  );
}

function HeaderSection({ title, subtitle, titleStyle, subTitleStyle }: HeaderSectionProps) {
  if (!title && !subtitle) return null;
  return (
    <View style={styles.heading}>
      {!!title && (
        <Text
          role="heading"
          style={[styles.cv_header_title, titleStyle]}
          testID="text_header_title"
        >
          {title}
        </Text>
      )}
      {!!subtitle && (
        <Text style={[styles.cv_header_subtitle, subTitleStyle]} testID="text_header_subtitle">
          {subtitle}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.ALICE_BLUE },
  heading: { paddingHorizontal: widthPercent(4), paddingVertical: widthPercent(3) },
  cv_header_title: typography('NotoSansBold', 'h5', COLOR.PRIMARY_TEXT),
  cv_header_subtitle: typography('NotoSansRegular', 'xSmall', COLOR.SECONDARY_TEXT),
});
