import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';
import { sessionReplay } from '#/platform/session-replay';
import { getContactLink } from './use-support-contacts';

/** Returns the press handlers of the help sheet's rows. */
export function useHelpActions({ isSignedIn }: { isSignedIn: boolean }) {
  const { Translate } = useTranslate();
  const { Config_WhatsAppLink = '' } = useFeatureFlagHook();
  const { contactUsEmail } = useGBFeatureFlagHook();
  const { showContactUsBanner: canMailBeforeLogin } = useLocalFeatureFlag();
  const { RedirectToView } = useNavigate();

  return {
    onPressWhatsApp() {
      sessionReplay.event('whatsapp_view_click', { type: 'helpline' });
      const message = Translate.Helpline_whatsapp_message;
      const link = message ? `${Config_WhatsAppLink}?text=${message}` : Config_WhatsAppLink;
      links
        .open(link)
        .catch(() =>
          showAlert(
            Translate.Helpline_whatsapp_failure_title,
            Translate.Helpline_whatsapp_failure_message,
          ),
        );
    },
    onHandleContactUs() {
      const link = getContactLink(contactUsEmail, Translate.mailSubject, Translate.mailBody);
      if (isSignedIn || !canMailBeforeLogin || !link) {
        RedirectToView(views.userFeedback);
        return;
      }
      links
        .open(link)
        .catch(() =>
          showAlert(
            Translate.Helpline_contact_us_failure_title,
            Translate.Helpline_contact_us_failure_message,
          ),
        );
    },
    openFaq: () => RedirectToView(views.faq),
    openCustomerSupport: () => RedirectToView(views.customerSupport),
    /** Opens customer support. Going back from there opens the help sheet again. */
    openCustomerSupportFromSheet: () =>
      RedirectToView(views.customerSupport, { isFromHelpBottomSheet: true }),
  };
}

export type HelpActions = ReturnType<typeof useHelpActions>;
