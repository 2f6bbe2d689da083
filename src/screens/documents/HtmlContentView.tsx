import { View } from 'react-native';
import { LazyLoadScrollView } from '#/components/common/LazyLoadScrollView';
import { Header } from '#/components/header/Header';
import { HtmlContentViewStyle as styles } from '#/components/kit/html/content-page-style';
import { Loader } from '#/components/kit/Loader';
import { SafeView } from '#/components/kit/SafeView';
import { ContentTag } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useCreatePDF } from '#/hooks/device/use-create-pdf';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { widthPercent } from '#/utils/frame';
import { DocumentConsent } from './DocumentConsent';
import { DocumentText } from './DocumentText';
import { useDocumentTexts, useIsSaved } from './document-texts';
import { useDocument } from './use-document';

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

function DocumentPage({
  contentTag,
  backButtonIconName,
  redirectedFromPrivacyFooter = false,
  redirectedFromRegistrationFirstStep = false,
  isCheckBoxVisible = false,
  checkBoxValue,
  onReturn,
}: DocumentParams & { contentTag: string }) {
  const { GoBack } = useNavigate();
  const { isLoading, item, title: heading, html } = useDocument(contentTag);
  const { downloadCreatePDF, isDownloadLoading } = useCreatePDF();
  const { title, fileName } = useDocumentTexts(contentTag, redirectedFromPrivacyFooter);
  const isSaved = useIsSaved(contentTag);
  const isOffered = isSaved || redirectedFromPrivacyFooter || redirectedFromRegistrationFirstStep;
  const canSave = isOffered && html !== '';
  const isConsentAsked = isCheckBoxVisible && contentTag === ContentTag.GDPR && html !== '';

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
          <View style={[styles.innerContainer, { paddingBottom: widthPercent(8) }]}>
            <DocumentText title={heading} html={html} />
            {isConsentAsked && (
              <DocumentConsent
                isAccepted={checkBoxValue}
                onAccept={() => {
                  onReturn?.({ GDPRPermissionValue: true });
                  GoBack();
                }}
              />
            )}
          </View>
        </LazyLoadScrollView>
      )}
    </SafeView>
  );
}
