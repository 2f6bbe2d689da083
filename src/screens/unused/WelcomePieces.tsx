import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';

// The parts of the classic welcome screen, for a blue background.

interface WelcomeTextProps {
  translate: TranslationResult['Translate'];
  welcomeImage?: string | null;
}

export function WelcomeText({ translate, welcomeImage }: WelcomeTextProps) {
  return (
    <View style={centeredRow}>
      <View style={styles.texts}>
        <Text role="heading" style={styles.title} testID="welcome_title">
          {translate.WelcomeView_top_bar_title}
        </Text>
        <Text style={styles.subTitle} testID="welcome_subtitle">
          {translate.WelcomeView_top_bar_subTitle}
        </Text>
      </View>
      <View style={styles.pictureContainer}>
        <FastImage
          imagePath={welcomeImage}
          imageWrapperStyle={styles.picture}
          testID="welcome_image"
        />
      </View>
    </View>
  );
}

interface WelcomeVideoSectionProps {
  instructionsTitle: string;
  onVideoClick: () => void;
}

export function WelcomeVideoSection({ instructionsTitle, onVideoClick }: WelcomeVideoSectionProps) {
  return (
    <TouchableWrapper
      onPress={onVideoClick}
      activeOpacity={0.8}
      style={styles.video}
      testID="welcome_video_player_wrap"
    >
      <View style={styles.videoSign}>
        <appImages.VideoPlayerIcon width={widthPercent(10)} height={widthPercent(10)} />
      </View>
      <Text style={styles.videoTitle}>{instructionsTitle}</Text>
    </TouchableWrapper>
  );
}

interface WelcomeButtonProps {
  onClick: () => void;
  /** True for a smaller font, which languages with a longer title need. */
  isReduceRegisterButtonFontSize?: boolean;
}

interface WelcomeTextButtonProps extends Omit<WelcomeButtonProps, 'onClick'> {
  onLoginClick: () => void;
  onRegisterClick: () => void;
  separatorText: string;
}

export function WelcomeTextButton({
  onLoginClick,
  onRegisterClick,
  separatorText,
  isReduceRegisterButtonFontSize,
}: WelcomeTextButtonProps) {
  const buttonProps = { isReduceRegisterButtonFontSize };
  return (
    <View style={styles.buttons} testID="vw_login_button_container">
      <WelcomeButtonLogin {...buttonProps} onClick={onLoginClick} />
      <Text style={styles.separator}>{separatorText}</Text>
      <WelcomeButtonRegister {...buttonProps} onClick={onRegisterClick} />
    </View>
  );
}

function WelcomeButtonLogin(props: WelcomeButtonProps) {
  const { Translate } = useTranslate();
  return (
    <View testID="btn_login">
      <Pill {...props} title={Translate.WelcomeView_login_button_label} testID="btn_login_text" />
    </View>
  );
}

function WelcomeButtonRegister(props: WelcomeButtonProps) {
  const { Translate } = useTranslate();
  return (
    <View testID="btn_register">
      <Pill
        {...props}
        title={Translate.WelcomeView_register_button_label}
        testID="btn_rigister_on_press"
      />
    </View>
  );
}

interface PillProps extends WelcomeButtonProps {
  title: string;
  testID: string;
}

function Pill({ onClick, isReduceRegisterButtonFontSize, title, testID }: PillProps) {
  return (
    <Button
      title={title}
      onPress={() => onClick()}
      variant="inverse"
      style={styles.pill}
      textStyle={isReduceRegisterButtonFontSize ? styles.smallText : styles.pillText}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1.2, gap: widthPercent(1.5) },
  title: typography('DomineBold', 'h3', color._WHITE),
  subTitle: typography('SourceSansProRegular', [4, 5.8], color._WHITE),
  pictureContainer: { flex: 1, alignItems: 'center' },
  picture: { width: widthPercent(35), height: widthPercent(46) },
  video: { minHeight: 56, ...centeredRow, padding: widthPercent(3), ...surface(color._WHITE, 3) },
  videoSign: { width: '20%' },
  videoTitle: { flex: 1, ...typography('SourceSansProSemiBold', [4, 5.8], theme.PRIMARY_COLOR) },
  buttons: { ...centeredRow, justifyContent: 'center', gap: widthPercent(3) },
  separator: typography('SourceSansProRegular', 4, color._WHITE),
  pill: { minWidth: widthPercent(29), maxWidth: widthPercent(32) },
  pillText: { fontSize: widthPercent(4.2) },
  smallText: { fontSize: widthPercent(3.5) },
});
