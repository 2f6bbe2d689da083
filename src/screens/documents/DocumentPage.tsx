import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { LazyLoadScrollView } from '#/components/pages/LazyLoadScrollView';
import { Loader } from '#/components/pages/Loader';
import { SafeView } from '#/components/pages/SafeView';
import { Spinner } from '#/components/pages/Spinner';
import { HtmlContentViewStyle as styles } from '#/components/text/html/content-page-style';
import { widthPercent } from '#/utils/frame';
import { DocumentText } from './DocumentText';
import type { useDocument } from './use-document';
import { useSaveDocument } from './use-save-document';

interface Props {
  document: ReturnType<typeof useDocument>;
  tag: string;
  /** Title of the page; `heading` is that of the document, above its text. */
  title: string;
  heading?: string;
  /** Whether, and under which name, the user can save the document. */
  fileName: string | undefined;
  backIconName?: string;
  /** Drawn after the text. */
  children?: ReactNode;
  /** Drawn below the part that scrolls. */
  footer?: ReactNode;
}

/** A page with one document. */
export function DocumentPage({
  document,
  tag,
  title,
  heading,
  fileName,
  backIconName,
  children,
  footer,
}: Props) {
  const { isLoading, html } = document;
  const { canSave, isSaving, save } = useSaveDocument(document, tag, fileName);
  return (
    <SafeView style={styles.container}>
      <ScreenHeader
        headerText={title}
        leftIconName={backIconName}
        isShowDownloadIcon={canSave}
        handleDownloadClick={save}
        testID="html_content_header"
      />
      <Loader loading={isSaving} />
      {isLoading && <Spinner />}
      {!isLoading && (
        <LazyLoadScrollView showsScrollToTopButton scrollToTopButtonStyle={styles.hcv_scrollToTop}>
          <View
            style={[
              styles.innerContainer,
              // A heading keeps its own distance.
              { paddingTop: heading ? 0 : widthPercent(5), paddingBottom: widthPercent(8) },
            ]}
          >
            <DocumentText title={heading} html={html} />
            {html !== '' && children}
          </View>
        </LazyLoadScrollView>
      )}
      {html !== '' && footer}
    </SafeView>
  );
}
