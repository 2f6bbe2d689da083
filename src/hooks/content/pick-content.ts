import { ContentTag } from '#/constants';
import { createHtmlContentData } from '#/state/global/merge';
import type { ContentItem } from '#/state/global/types';

type Group = 'html' | 'general' | 'store' | 'id';

const tagsByGroup: Record<Group, string[]> = {
  /** Pages: their HTML is wanted, not the plain text. */
  html: [
    ContentTag.SYSTEMINFOSECTION,
    ContentTag.BRANDIMAGES,
    ContentTag.REGISTRATIONVIDEO,
    ContentTag.OnBoarding,
    ContentTag.LEGAL_POLICY,
    ContentTag.DISTANCE_SALES_CONTRACT,
    ContentTag.PRELIMINARY_INFORMATION_FORM,
    ContentTag.Migration_FAQ,
    ContentTag.TERMS_AND_CONDITION,
    ContentTag.SALES_AGREEMENT,
    ContentTag.GDPR_ADDITIONAL,
    ContentTag.GDPR,
    ContentTag.PRIVACY_NOTICE,
    ContentTag.APP_IMAGES,
    ContentTag.MENU_CLUB,
  ],
  general: [
    ContentTag.CHECKOUT_TERM_AND_CONDITIONS,
    ContentTag.VISA_TERMS_AND_CONDITIONS,
    ContentTag.REGISTRATION_INVOICE,
    ContentTag.LEGAL_POLICY_MENU,
    ContentTag.REWARD_BENEFICIARY_ID_TYPES,
    ContentTag.REGISTRATION_INVOICE_NUMBER,
    ContentTag.WELCOMEANIMATED,
  ],
  store: [
    ContentTag.GAMES,
    ContentTag.VIDEO,
    ContentTag.SURVEY,
    ContentTag.PERFECT_STORE_CAROUSEL,
    ContentTag.RECOMMENDATIONS_TO_SELL_MORE,
    ContentTag.KEY_TIPS_LEARN_MORE,
    ContentTag.KEY_TIPS_ID,
    ContentTag.DISPLAY_CATEGORIES,
    ContentTag.SELL_MORE_DISPLAY_ORDER,
    ContentTag.ANNOUNCEMENTS,
    ContentTag.SUGGESTED_ORDER,
    ContentTag.CLICKABLEBANNER,
    ContentTag.LOYALTY_CLUB,
    ContentTag.STORE_EXECUTION_GUIDE,
  ],
  /** Tags with one item each, which is found by its id. */
  id: [
    ContentTag.TARGET_LEARNING,
    ContentTag.SELL,
    ContentTag.FAQ_GENERAL,
    ContentTag.GDPR_ID,
    ContentTag.GDPR_ADDITIONAL_ID,
    ContentTag.PRIVACY_POLICY_NOTE,
    ContentTag.REDEEMED_PRODUCT_AVAILABLE_ID,
    ContentTag.TERMS_AND_CONDITION_ID,
    ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID,
  ],
};

const groups = new Map(
  Object.entries(tagsByGroup).flatMap(([group, tags]) =>
    tags.map((tag): [string, Group] => [tag, group as Group]),
  ),
);

export interface ContentLists {
  /** Content that needs no store. */
  contentData: ContentItem[];
  /** Content of the current store. */
  contentDataWithToken: ContentItem[];
  /** Content that the pages come from. */
  pages: ContentItem[];
  privacyPolicyShowHtml: boolean;
}

/** The items of a tag, in their order; nothing for a tag that no screen shows. */
export function pickContent(
  tag: string,
  { contentData, contentDataWithToken, pages, privacyPolicyShowHtml }: ContentLists,
  given?: ContentItem[] | null,
): ContentItem[] | undefined {
  const isTagged = (item: ContentItem) => item.tags?.includes(tag);
  const policyGroup = privacyPolicyShowHtml ? 'html' : 'id';
  switch (tag === ContentTag.LEGAL_POLICY_ID ? policyGroup : groups.get(tag)) {
    case 'html':
      return createHtmlContentData(pages.filter(isTagged));
    case 'general':
      return contentData.filter(isTagged);
    case 'store':
      return (given ?? contentDataWithToken).filter(isTagged);
    case 'id':
      return (given ?? contentData).filter((item) => item.id === tag);
  }
}
