import { Platform, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/buttons/Button';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { FastImage } from '#/components/display/FastImage';
import { ReactRadialGradient } from '#/components/display/RadialGradient';
import { Text } from '#/components/display/Text';
import { ScrollView } from '#/components/layout/ScrollView';
import { COLOR, color, theme } from '#/components/theme/colors';
import { NotoSansBold, NotoSansRegular, typography } from '#/components/theme/fonts';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useTranslate } from '#/i18n/use-translate';
import { centered, fill, square, surface, useViewportSize, widthPercent } from '#/utils/viewport';
import { useWelcomPoints } from './use-welcome-points';

type Greeting = Omit<ReturnType<typeof useWelcomPoints>, 'isNewDesignEnabled'>;

/** Greets a new user with the points that the registration has earned. */
export function WelcomePoints() {
  const { isNewDesignEnabled, ...greeting } = useWelcomPoints();
  return isNewDesignEnabled ? <NewPage {...greeting} /> : <ClassicPage {...greeting} />;
}

function NewPage({ welcomePointsEarned, nextStep }: Greeting) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { pointFormat } = useCurrencyFormatter();
  const { width, height } = useViewportSize();
  const hasPoints = welcomePointsEarned > 0;
  const picture = hasPoints
    ? AppImagesId.RegisterEarnedPointImage
    : AppImagesId.WelcomeWithoutPointsImage;
  return (
    <ReactRadialGradient
      colors={[COLOR.ROYAL_BLUE, COLOR.PRIMARY_BLUE]}
      stops={[0.2055, 0.7948]}
      center={[width / 2, height * 0.3]}
    >
      <StatusBar barStyle={Platform.OS === 'android' ? 'dark-content' : 'light-content'} />
      <SafeAreaView style={fill} testID="vw_welcome_points">
        <ScrollView style={fill} contentContainerStyle={styles.content}>
          <FastImage
            imagePath={getAppImagesById(picture)}
            imageWrapperStyle={styles.picture}
            testID="welcome_points"
          />
          <Text role="heading" style={[styles.title, styles.newTitle]}>
            {hasPoints
              ? `${pointFormat(welcomePointsEarned)} ${Translate.Onboarding_congrats_points_register_title}`
              : Translate.WelcomePoints_without_points_title}
          </Text>
          {hasPoints && (
            <Text style={[styles.text, styles.newText]}>{Translate.Earn_Login_Point_SubText}</Text>
          )}
        </ScrollView>
        <View style={styles.bottom}>
          <Button
            title={Translate.Earn_Login_Continue_Text}
            onPress={() => void nextStep()}
            variant="inverse"
            style={styles.button}
            testID="btn_welcome_points_continue"
          />
        </View>
      </SafeAreaView>
    </ReactRadialGradient>
  );
}

function ClassicPage({ points, nextStep }: Greeting) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { pointFormat } = useCurrencyFormatter();
  const hasPoints = points > 0;
  const picture = hasPoints
    ? AppImagesId.WelcomeWithPointsImage
    : AppImagesId.WelcomeWithoutPointsImage;
  return (
    <ReactRadialGradient>
      <SafeAreaView style={fill} testID="vw_welcome_points">
        <ScrollView style={fill} contentContainerStyle={styles.content}>
          <View style={styles.card}>
            <Text role="heading" style={styles.title}>
              {Translate.WelcomePoints_title}
            </Text>
            <FastImage
              imagePath={getAppImagesById(picture)}
              imageWrapperStyle={styles.picture}
              testID="welcome_points"
            />
            {hasPoints ? (
              <>
                <Text style={styles.number}>{pointFormat(points)}</Text>
                <Text style={styles.text}>
                  {/* The text contains an example amount. */}
                  {Translate.WelcomePoints_with_points_first_title.replace(
                    '100',
                    pointFormat(points),
                  )}
                </Text>
                <Text style={styles.text}>{Translate.WelcomePoints_with_points_second_title}</Text>
              </>
            ) : (
              <Text style={styles.text}>{Translate.WelcomePoints_without_points_title}</Text>
            )}
            <ButtonRightArrow
              title={Translate.WelcomePoints_next_step_button}
              onPress={() => void nextStep()}
              touchableOpacityStyle={styles.wide}
              touchableOpacityTestID="btn_welcome_points_continue"
            />
          </View>
        </ScrollView>
      </SafeAreaView>
    </ReactRadialGradient>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, ...centered, gap: widthPercent(4), padding: widthPercent(6) },
  card: {
    width: '100%',
    alignItems: 'center',
    gap: widthPercent(3),
    padding: widthPercent(6),
    ...surface(color._WHITE, 5),
  },
  picture: square(widthPercent(48)),
  title: { textAlign: 'center', ...typography('DomineBold', [7, 10], theme.PRIMARY_COLOR) },
  newTitle: { fontFamily: NotoSansBold, color: color._WHITE },
  number: typography('DomineBold', [12, 16], theme.PRIMARY_COLOR),
  text: { textAlign: 'center', ...typography('SourceSansProRegular', [4.4, 6.4], color._171717) },
  newText: { fontFamily: NotoSansRegular, color: color._WHITE },
  wide: { alignSelf: 'stretch', marginTop: widthPercent(3) },
  bottom: { padding: widthPercent(6) },
  button: { minHeight: 54, borderRadius: 27 },
});
