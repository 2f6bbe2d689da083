import { ContentTag } from '#/constants';
import { createHtmlContentData } from '#/state/global/merge';
import type { ContentItem } from '#/types/content';

/** Where the items of a tag come from. */
type Group =
  /** Tags of pages, which need the HTML instead of the plain text. */
  | 'html'
  /** Content that needs no store. */
  | 'general'
  /** Content of the current store. */
  | 'store'
  /** A tag with one item, which is found by its id. */
  | 'id'
  /** `pickContent` has no items of the tag: whoever shows them looks for them otherwise. */
  | 'none';

type Tag = (typeof ContentTag)[keyof typeof ContentTag];

const groups: Readonly<Record<Tag, Group>> = {
  [ContentTag.SYSTEMINFOSECTION]: 'html',
  [ContentTag.BRANDIMAGES]: 'html',
  [ContentTag.REGISTRATIONVIDEO]: 'html',
  [ContentTag.OnBoarding]: 'html',
  [ContentTag.LEGAL_POLICY]: 'html',
  [ContentTag.DISTANCE_SALES_CONTRACT]: 'html',
  [ContentTag.PRELIMINARY_INFORMATION_FORM]: 'html',
  [ContentTag.Migration_FAQ]: 'html',
  [ContentTag.TERMS_AND_CONDITION]: 'html',
  [ContentTag.SALES_AGREEMENT]: 'html',
  [ContentTag.GDPR_ADDITIONAL]: 'html',
  [ContentTag.GDPR]: 'html',
  [ContentTag.PRIVACY_NOTICE]: 'html',
  [ContentTag.APP_IMAGES]: 'html',
  [ContentTag.MENU_CLUB]: 'html',
  [ContentTag.CHECKOUT_TERM_AND_CONDITIONS]: 'general',
  [ContentTag.VISA_TERMS_AND_CONDITIONS]: 'general',
  [ContentTag.REGISTRATION_INVOICE]: 'general',
  [ContentTag.LEGAL_POLICY_MENU]: 'general',
  [ContentTag.REWARD_BENEFICIARY_ID_TYPES]: 'general',
  [ContentTag.REGISTRATION_INVOICE_NUMBER]: 'general',
  [ContentTag.WELCOMEANIMATED]: 'general',
  [ContentTag.GAMES]: 'store',
  [ContentTag.VIDEO]: 'store',
  [ContentTag.SURVEY]: 'store',
  [ContentTag.PERFECT_STORE_CAROUSEL]: 'store',
  [ContentTag.RECOMMENDATIONS_TO_SELL_MORE]: 'store',
  [ContentTag.KEY_TIPS_LEARN_MORE]: 'store',
  [ContentTag.KEY_TIPS_ID]: 'store',
  [ContentTag.DISPLAY_CATEGORIES]: 'store',
  [ContentTag.SELL_MORE_DISPLAY_ORDER]: 'store',
  [ContentTag.ANNOUNCEMENTS]: 'store',
  [ContentTag.SUGGESTED_ORDER]: 'store',
  [ContentTag.CLICKABLEBANNER]: 'store',
  [ContentTag.LOYALTY_CLUB]: 'store',
  [ContentTag.STORE_EXECUTION_GUIDE]: 'store',
  [ContentTag.TARGET_LEARNING]: 'id',
  [ContentTag.SELL]: 'id',
  [ContentTag.FAQ_GENERAL]: 'id',
  [ContentTag.GDPR_ID]: 'id',
  [ContentTag.GDPR_ADDITIONAL_ID]: 'id',
  [ContentTag.PRIVACY_POLICY_NOTE]: 'id',
  [ContentTag.REDEEMED_PRODUCT_AVAILABLE_ID]: 'id',
  [ContentTag.TERMS_AND_CONDITION_ID]: 'id',
  [ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID]: 'id',
  // `pickContent` treats it as 'html' in some countries.
  [ContentTag.LEGAL_POLICY_ID]: 'id',
  [ContentTag.WELCOME]: 'none',
  [ContentTag.WEB_BRANDIMAGES]: 'none',
  [ContentTag.OWNER_OUTLET_CONFIRMATION]: 'none',
  [ContentTag.OnboardingWelcomeStep]: 'none',
  [ContentTag.APP_QR_CODE]: 'none',
  [ContentTag.PROMOTIONS]: 'none',
  [ContentTag.STATIC_BANNER]: 'none',
  [ContentTag.VIDEO_BANNER]: 'none',
  [ContentTag.DELIVERY_BANNER]: 'none',
  [ContentTag.InteractiveVideo]: 'none',
  [ContentTag.WEB]: 'none',
  [ContentTag.REWARDS_TARGET]: 'none',
  [ContentTag.LAYRED_TARGET_CATEGORY]: 'none',
  [ContentTag.SINGLE_TARGET_CATEGORY]: 'none',
  [ContentTag.PREREQ_TARGET_CATEGORY]: 'none',
  [ContentTag.RACKS_AND_COOLER]: 'none',
  [ContentTag.COOLERS_DISPLAY]: 'none',
  [ContentTag.GAME_FREE_KICK_ID]: 'none',
  [ContentTag.REWARDS]: 'none',
  [ContentTag.VISA_TERMS_AND_CONDITIONS_ID]: 'none',
  [ContentTag.PUBLIC_PRIVACY_POLICY]: 'none',
  [ContentTag.ALL_FAQ]: 'none',
  [ContentTag.ABOUT_FAQ]: 'none',
  [ContentTag.ORDERING_FAQ]: 'none',
  [ContentTag.PRODUCT_FAQ]: 'none',
  [ContentTag.REWARDS_FAQ]: 'none',
  [ContentTag.WEB_IMAGES]: 'none',
};

const isTag = (tag: string): tag is Tag => Object.hasOwn(groups, tag);

export interface ContentLists {
  /** Content that doesn't depend on a store. */
  contentData: ContentItem[];
  /** Content of the current store. */
  contentDataWithToken: ContentItem[];
  /** Content that is searched for pages. */
  pages: ContentItem[];
  privacyPolicyShowHtml: boolean;
}

/** The items of a tag, in their order; nothing for a tag that no screen shows. */
export function pickContent(
  tag: string,
  { contentData, contentDataWithToken, pages, privacyPolicyShowHtml }: ContentLists,
  customContent?: ContentItem[] | null,
): ContentItem[] | undefined {
  const isTagged = (item: ContentItem) => item.tags?.includes(tag);
  const isPolicyPage = tag === ContentTag.LEGAL_POLICY_ID && privacyPolicyShowHtml;
  switch (isPolicyPage ? 'html' : isTag(tag) && groups[tag]) {
    case 'html':
      return createHtmlContentData(pages.filter(isTagged));
    case 'general':
      return contentData.filter(isTagged);
    case 'store':
      return (customContent ?? contentDataWithToken).filter(isTagged);
    case 'id':
      return (customContent ?? contentData).filter((item) => item.id === tag);
  }
}
