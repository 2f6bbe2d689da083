import { useState } from 'react';
import { View } from 'react-native';
import { LazyLoadScrollView } from '#/components/common/LazyLoadScrollView';
import { Header } from '#/components/header/Header';
import { Button } from '#/components/kit/Button';
import { CheckBox } from '#/components/kit/CheckBox';
import { HtmlContentViewStyle as styles } from '#/components/kit/html/content-page-style';
import { Loader } from '#/components/kit/Loader';
import { SafeView } from '#/components/kit/SafeView';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { WavyBorder } from '#/components/kit/WavyBorder';
import { ContentTag } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useContent } from '#/hooks/content/use-content';
import { useCreatePDF } from '#/hooks/device/use-create-pdf';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { useDocumentTexts, useIsSaved } from './document-texts';

interface DocumentParams {
  contentTag?: string;
  /** Asks for the consent to data protection, which only its own document takes. */
  isCheckBoxVisible?: boolean;
  checkBoxValue?: boolean;
  backButtonIconName?: string;
  redirectedFromPrivacyFooter?: boolean;
  redirectedFromRegistrationFirstStep?: boolean;
  onReturn?: (answer: { GDPRPermissionValue: boolean }) => void;
}

/** A legal document, or another page of the content service. */
export function HtmlContentView({ route }: { route: { params?: object } }) {
  const { showPrivacyPolicyTerm } = useLocalFeatureFlag();
  const params: DocumentParams = route.params ?? {};
  const usualTag = showPrivacyPolicyTerm ? ContentTag.LEGAL_POLICY_ID : ContentTag.LEGAL_POLICY;
  const tag = params.contentTag ?? usualTag;
  // A consent belongs to one document.
  return <DocumentPage key={tag} {...params} contentTag={tag} />;
}

/** Headings stand out, with an empty line before each but the first. */
const markHeadings = (html: string) =>
  html
    .trim()
    .replace(/(?!^)<(?=h[1-6]\b)/g, '<br><')
    .replace(/(<h[1-6]\b[^>]*>)(.*?)(<\/h[1-6]>)/gs, '$1<b>$2</b>$3');

function DocumentPage({
  contentTag,
  backButtonIconName,
  redirectedFromPrivacyFooter = false,
  redirectedFromRegistrationFirstStep = false,
  ...consent
}: DocumentParams & { contentTag: string }) {
  const { Translate } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { contentData, handleContentData } = useContent();
  const { downloadCreatePDF, isDownloadLoading } = useCreatePDF();
  const { title, fileName } = useDocumentTexts(contentTag, redirectedFromPrivacyFooter);
  const isLoading = contentData.length === 0;
  const item = handleContentData(contentTag)?.[0];
  const html = getLocaleValue(item?.contentWithTags);
  const isSaved = useIsSaved(contentTag);
  const isOffered = isSaved || redirectedFromPrivacyFooter || redirectedFromRegistrationFirstStep;
  const canSave = isOffered && html !== '';

  const save = () => {
    const document = item && { ...item, content: item.contentWithTags };
    const getDocument = () => ({ hasContent: html !== '', contentData: document });
    void downloadCreatePDF(fileName, getDocument, contentTag);
  };

  return (
    <SafeView style={styles.container}>
      <Header
        isLeftContainer
        isTextContainer
        headerText={title}
        leftIconName={backButtonIconName}
        isRightContainer={canSave}
        isShowDownloadIcon={canSave}
        handleDownloadClick={save}
        testID="html_content_header"
      />
      <Loader loading={isDownloadLoading} />
      {isLoading && <Loader loading withModal={false} type={Loader.Types.COMPACT} />}
      {!isLoading && (
        <LazyLoadScrollView showsScrollToTopButton scrollToTopButtonStyle={styles.hcv_scrollToTop}>
          {html === '' ? (
            <View style={styles.contentNotFoundStyle}>
              <Text style={styles.textStyle}>{Translate.LegalPolicyView_Content_Not_Found}</Text>
            </View>
          ) : (
            <View style={[styles.innerContainer, { paddingBottom: widthPercent(8) }]}>
              <Text role="heading" style={styles.title}>
                {getLocaleValue(item?.title)}
              </Text>
              <WavyBorder style={[styles.wavyBorder, { marginLeft: 0 }]} />
              <Text
                isHtml
                value={markHeadings(html)}
                style={[styles.textStyle, { lineHeight: widthPercent(6.5) }]}
              />
              {consent.isCheckBoxVisible && contentTag === ContentTag.GDPR && (
                <Consent {...consent} />
              )}
            </View>
          )}
        </LazyLoadScrollView>
      )}
    </SafeView>
  );
}

/** Whoever has read the document agrees to it here. */
function Consent({ checkBoxValue = false, onReturn }: DocumentParams) {
  const { Translate } = useTranslate();
  const { GoBack } = useNavigate();
  const [isAccepted, setAccepted] = useState(checkBoxValue);
  const toggle = () => setAccepted(!isAccepted);
  return (
    <View style={{ marginTop: widthPercent(6) }}>
      <CheckBox
        value={isAccepted}
        onPress={toggle}
        onTextPress={toggle}
        title={Translate.LegalPolicyView_content_legal_checkbox_info_message}
      />
      <Button
        title={Translate.LegalPolicyView_content_continue_button}
        disabled={!isAccepted}
        onPress={() => {
          onReturn?.({ GDPRPermissionValue: isAccepted });
          GoBack();
        }}
        style={[
          styles.buttonStyle,
          { marginHorizontal: 0 },
          !isAccepted && { backgroundColor: color._E0E4E8 },
        ]}
        textStyle={[styles.btnTextStyle, !isAccepted && { color: color._4d5256 }]}
        testID="btn_html_content_continue"
      />
    </View>
  );
}
