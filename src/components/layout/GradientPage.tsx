import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ReactRadialGradient } from '#/components/display/RadialGradient';
import type { HeaderProps } from '#/components/header/Header';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { color } from '#/components/theme/colors';
import { DarkBackgroundContext } from '#/components/theme/dark-background';
import { fill, useViewportSize } from '#/utils/viewport';

interface GradientPageProps extends HeaderProps {
  title?: string;
  children?: ReactNode;
}

/** A page on a dark blue background, which extends to the top edge of the screen. */
export function GradientPage({ title, children, ...header }: GradientPageProps) {
  const { width, height } = useViewportSize();
  return (
    <ReactRadialGradient center={[width / 2, height * 0.3]}>
      <DarkBackgroundContext value>
        <SafeAreaView style={fill}>
          <ScreenHeader
            hideHeaderShadow
            headerText={title}
            headerTextStyle={styles.title}
            leftIconColor={color._WHITE}
            containerStyle={styles.header}
            {...header}
          />
          {/* Must be rendered after the header, which sets the status bar for a white background. */}
          <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
          {children}
        </SafeAreaView>
      </DarkBackgroundContext>
    </ReactRadialGradient>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent' },
  title: { color: color._WHITE },
});
