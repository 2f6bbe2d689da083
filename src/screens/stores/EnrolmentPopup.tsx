import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useGlobal } from '#/hooks/app/use-global';
import { useTranslate } from '#/i18n/use-translate';
import { AlertPopup } from '../login/AlertPopup';

interface Props {
  visible: boolean;
  /** The page of the store's ticket. */
  link?: string | null;
  description: string;
  buttonText: string;
  onClose: () => void;
}

/** The store is not verified yet; its ticket says how far that is. */
export function EnrolmentPopup({ visible, link, description, buttonText, onClose }: Props) {
  const { Translate } = useTranslate();
  const { handleOpenUrl } = useGlobal();
  const { Registration_JiraValidation } = useFeatureFlagHook();
  return (
    <AlertPopup
      visible={visible}
      iconName="document-text-outline"
      title={Translate.Verification_Personal_Documentation}
      text={description}
      buttonTitle={buttonText}
      onPress={() => {
        onClose();
        void handleOpenUrl(link, Registration_JiraValidation);
      }}
      onClose={onClose}
      testID="store_enrolment"
    />
  );
}
