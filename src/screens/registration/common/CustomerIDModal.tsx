import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { TitledSheet } from '#/components/common/TitledSheet';
import { FastImage } from '#/components/kit/FastImage';
import { SecondaryLinkButton } from '#/components/kit/SecondaryLinkButton';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import {
  ContentTag,
  keysForFeatureRemoval,
  ModalName,
  removeFeatureFromCountry,
} from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { widthPercent } from '#/utils/frame';
import { entryStyles } from '../../login/entry-styles';

type Name = (typeof ModalName)[keyof typeof ModalName];

const tags = {
  [ModalName.CustomerIDModal]: ContentTag.REGISTRATION_INVOICE,
  [ModalName.InvoiceIDModal]: ContentTag.REGISTRATION_INVOICE_NUMBER,
};

/** Shows where a number that a step asks for is printed. The question stands below its field. */
export function CustomerIDModal({ modalName }: { modalName: Name }) {
  const { getLocaleValue } = useLanguage();
  const { handleContentData } = useContent();
  const [isOpen, setOpen] = useState(false);
  const isBare = removeFeatureFromCountry(
    keysForFeatureRemoval.removeCustomerIDModalImageBorder,
    environment.API_SITE_ID,
  );
  const [item] = handleContentData(tags[modalName]) ?? [];
  const title = getLocaleValue(item?.title);
  const image = item?.images?.[0]?.image;
  if (!title) return null;
  return (
    <>
      <SecondaryLinkButton
        title={title}
        onPress={() => setOpen(true)}
        style={styles.question}
        propTextStyle={styles.questionText}
        testID={modalName}
      />
      <TitledSheet visible={isOpen} title={title} onClose={() => setOpen(false)} testID={modalName}>
        <View style={styles.content}>
          <Text isHtml value={getLocaleValue(item?.content)} style={entryStyles.subText} />
          {image && (
            <View style={[styles.picture, !isBare && styles.frame]}>
              <FastImage imagePath={image} resizeMode="contain" imageWrapperStyle={styles.image} />
            </View>
          )}
        </View>
      </TitledSheet>
    </>
  );
}

const styles = StyleSheet.create({
  question: { alignSelf: 'flex-start', marginBottom: widthPercent(1) },
  questionText: { fontFamily: SourceSansProSemiBold, fontSize: widthPercent(4) },
  content: { gap: widthPercent(4), paddingVertical: widthPercent(3) },
  picture: { overflow: 'hidden', backgroundColor: color._WHITE },
  frame: { borderWidth: 1, borderColor: color._E0E4E8, borderRadius: widthPercent(3) },
  image: { width: '100%', height: widthPercent(49.5) },
});
