import { type ReactNode, use } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { environment } from '#/api/environment';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { ScrollView } from '#/components/layout/ScrollView';
import { InjectedComponentsContext } from '#/components/popups/injected-components';
import { COLOR, color } from '#/components/theme/colors';
import { NotoSansBold, NotoSansRegular, typography } from '#/components/theme/fonts';
import { ImageLabel } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { useInternetStatus } from '#/platform/connectivity';
import { getAppName, getCountryPicture } from '#/resources/icons/logos';
import { centered, centeredRow, fill, square, surface, widthPercent } from '#/utils/viewport';

interface Props {
  /** Undefined if the form has its own heading. */
  title?: string;
  titleTestID?: string;
  subTitle?: string;
  isSubTitleHtml?: boolean;
  onBack: () => void;
  /** Another action, at the end of the bar. */
  action?: { title: string; onPress: () => void };
  /** Rendered over the form, in place of the helpline at its end. */
  help?: ReactNode;
  hasHelpline?: boolean;
  /** Rendered below the helpline. */
  footer?: ReactNode;
  children: ReactNode;
}

/** Layout of the forms before the sign-in: heading, back button, and help at the end. */
export function EntryFrame({ children, help, hasHelpline = !help, footer, ...hero }: Props) {
  const { HelplineCard } = use(InjectedComponentsContext);
  return (
    <View style={styles.screen}>
      <ScrollView style={fill} contentContainerStyle={styles.grow}>
        <Hero {...hero} />
        <OfflineNotice />
        <View style={styles.content}>
          {children}
          {HelplineCard && hasHelpline && (
            <View style={styles.helpline}>
              <HelplineCard />
            </View>
          )}
          {footer}
        </View>
      </ScrollView>
      {help}
    </View>
  );
}

function Hero({
  title,
  titleTestID = 'vw_login_title_container',
  subTitle,
  isSubTitleHtml,
  ...bar
}: Omit<Props, 'children' | 'help' | 'hasHelpline' | 'footer'>) {
  const { top } = useSafeAreaInsets();
  const { isNewDesignEnabledMexico: isNew } = useGBFeatureFlagHook();
  const backgroundColor = isNew ? COLOR.PRIMARY_BLUE : color._0073DA;
  return (
    <View testID="vw_heading_container">
      <StatusBar barStyle="light-content" backgroundColor={backgroundColor} />
      <View style={[styles.hero, { paddingTop: top + 6, backgroundColor }]}>
        <TopBar {...bar} />
        {!!title && (
          <View testID="vw_title_container">
            <Text
              role="heading"
              style={[styles.title, isNew && styles.newTitle]}
              testID={titleTestID}
            >
              {title}
            </Text>
          </View>
        )}
        {!!subTitle && (
          <View testID="vw_enter_email_info">
            <Text
              isHtml={isSubTitleHtml}
              numberOfLines={4}
              style={[styles.subTitle, isNew && styles.newSubTitle]}
              testID="txt_enter_email_info"
            >
              {subTitle}
            </Text>
          </View>
        )}
      </View>
      <WavyEdge color={backgroundColor} />
    </View>
  );
}

const waves = `M0 0V6${'c10 0 10 6 20 6s10-6 20-6'.repeat(13)}V0z`;

/** The coloured background ends in waves, as the lines between the sections of the app do. */
function WavyEdge({ color: edgeColor }: { color: string }) {
  return (
    <View style={styles.edge} aria-hidden testID="vw_wavy_border_container">
      <Svg width="100%" height="100%" viewBox="0 0 400 13" preserveAspectRatio="xMinYMin slice">
        <Path d={waves} fill={edgeColor} />
      </Svg>
    </View>
  );
}

function TopBar({ onBack, action }: Pick<Props, 'onBack' | 'action'>) {
  const { RedirectToView } = useNavigate();
  const backLabel = useAccessibilityLabel('back');
  const { Translate } = useTranslate();
  const Logo = getCountryPicture(ImageLabel.AppIcon_White, environment.API_SITE_ID);
  return (
    <View style={styles.bar}>
      <TouchableWrapper
        onPress={() => onBack()}
        aria-label={backLabel}
        style={styles.back}
        testID="btn_header_back"
      >
        <Icon
          type={Icon.Types.Feather}
          name="arrow-left"
          size={24}
          color={color._WHITE}
          testID="icon_header_back"
        />
      </TouchableWrapper>
      <TouchableWrapper
        onPress={() => RedirectToView(views.welcome)}
        aria-label={`${getAppName(environment.API_SITE_ID)}, ${Translate.WelcomeView_header_title}`}
        style={styles.logo}
        testID="btn_header_logo"
      >
        <Logo height={30} />
      </TouchableWrapper>
      {action && (
        <TouchableWrapper
          role="button"
          onPress={() => action.onPress()}
          style={styles.action}
          testID="btn_header_action"
        >
          <Text style={styles.actionText}>{action.title}</Text>
        </TouchableWrapper>
      )}
    </View>
  );
}

/** Tells users that they are offline before they have filled in the form. */
function OfflineNotice() {
  const { internetStatus } = useInternetStatus();
  const { Translate } = useTranslate();
  if (internetStatus) return null;
  return (
    <View role="alert" style={styles.offline} testID="vw_offline_notice">
      <Icon type={Icon.Types.Feather} name="wifi-off" size={18} color={color._171717} />
      <Text style={styles.offlineText}>{Translate.No_Internet_Message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._fff },
  grow: { flexGrow: 1 },
  hero: { paddingHorizontal: widthPercent(6), paddingBottom: 14 },
  bar: { ...centeredRow, height: 48, marginBottom: widthPercent(4) },
  back: { ...square(44), marginStart: -10, ...centered },
  logo: { height: 44, justifyContent: 'center' },
  action: { minHeight: 44, marginStart: 'auto', justifyContent: 'center' },
  actionText: typography('SourceSansProSemiBold', 4.4, color._WHITE),
  title: typography('DomineBold', [7.4, 10], color._WHITE),
  newTitle: { fontFamily: NotoSansBold },
  subTitle: typography('SourceSansProRegular', [4.4, 6.4], color._WHITE),
  newSubTitle: { fontFamily: NotoSansRegular },
  // As high as the picture at this width. It overlaps the background above by a point, so that no
  // line is visible between them.
  edge: { height: widthPercent(3.25), marginTop: -1, overflow: 'hidden' },
  offline: {
    ...centeredRow,
    gap: widthPercent(2.5),
    marginTop: widthPercent(3),
    marginHorizontal: widthPercent(6),
    padding: widthPercent(3.5),
    ...surface(color._FFF2D9, 2),
  },
  offlineText: { flex: 1, ...typography('SourceSansProSemiBold', 3.8, color._171717) },
  content: {
    flexGrow: 1,
    gap: widthPercent(4),
    paddingHorizontal: widthPercent(6),
    paddingTop: widthPercent(5),
    paddingBottom: widthPercent(6),
  },
  helpline: { marginTop: 'auto' },
});
