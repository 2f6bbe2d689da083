import { use, useEffect, useEffectEvent, useState } from 'react';
import { ContentTag } from '#/constants';
import { CommonContext } from '#/hooks/app/common-context';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useCommon } from '#/hooks/registration/use-common';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { checkVisaTermsConditionFlow } from './card-terms';

/** A document that is accepted with the order. */
interface TermsLine {
  id: number;
  title: string;
  subTitle: string;
  isSelected: boolean;
  contentTag: string;
}

interface Options {
  /** True if the store pays cash, which makes the order a contract of sale. */
  isSale: boolean;
  isCard: boolean;
}

/** The documents that apply to an order of rewards, and those that the user has accepted. */
export function useRewardOrderTerms({ isSale, isCard }: Options) {
  const { RewardsViewTranslation: texts } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { createConsentRecords } = useCommon();
  const { commonData, handleUpdateData } = use(CommonContext);
  const contentData = useAppSelector((state) => state.global.contentData);
  const customer = useAppSelector(selectCustomer);
  const [acceptedIds, setAcceptedIds] = useState<readonly number[]>([]);

  const flow = checkVisaTermsConditionFlow(contentData, customer);
  const needsCardTerms = isCard && (flow.initialTermVersionFlow || flow.termVersionUpdatedFlow);
  const createLine = (id: number, subTitle: string, contentTag: string): TermsLine => ({
    id,
    title: texts.Rewards_Catalogue_Terms_Condition_Title,
    subTitle,
    isSelected: acceptedIds.includes(id),
    contentTag,
  });
  const termsData = [
    createLine(
      1,
      texts.Rewards_Catalogue_Terms_Condition_SubTitle,
      ContentTag.DISTANCE_SALES_CONTRACT,
    ),
    createLine(
      2,
      texts.Rewards_Catalogue_Terms_Condition_SubTitle2,
      ContentTag.PRELIMINARY_INFORMATION_FORM,
    ),
  ];
  const visaTermsData = [
    createLine(
      3,
      texts.Rewards_Catalogue_Visa_Terms_Condition_SubTitle,
      ContentTag.VISA_TERMS_AND_CONDITIONS,
    ),
  ];
  const termsCondition = [...(isSale ? termsData : []), ...(needsCardTerms ? visaTermsData : [])];

  /** Accepts a document if `select` is true; otherwise toggles it. */
  const updateTermsCondition = (index: number, select = false) => {
    const id = termsCondition[index]?.id;
    if (id === undefined) return;
    setAcceptedIds((current) => {
      const others = current.filter((one) => one !== id);
      return select || !current.includes(id) ? [...others, id] : others;
    });
  };

  // The page of a document sets this entry when the user has accepted the document there.
  const acceptance = commonData[views.placeRewardOrder];
  const applyAcceptance = useEffectEvent(
    ({ index, isSelected }: Readonly<Record<string, unknown>>) => {
      if (isSelected !== true) return;
      updateTermsCondition(Number(index), true);
      handleUpdateData({ [views.placeRewardOrder]: {} });
    },
  );
  useEffect(() => {
    if (acceptance) applyAcceptance(acceptance);
  }, [acceptance]);

  return {
    termsCondition,
    isAllAccepted: termsCondition.every(({ isSelected }) => isSelected),
    updateTermsCondition,
    /**
     * Opens a document by its index. The payment page calls this without the accept button, and
     * only knows the two documents of the sale.
     */
    handleNavigation(index: number, enableAcceptButton = true) {
      const line = (enableAcceptButton ? termsCondition : termsData)[index];
      if (!line) return;
      if (enableAcceptButton) {
        handleUpdateData({ [views.placeRewardOrder]: { index, isSelected: line.isSelected } });
      }
      const { contentTag } = line;
      RedirectToView(views.termsConditionHtmlContent, { contentTag, index, enableAcceptButton });
    },
    /** Returns the accepted terms of a payment card, for the consent records. */
    getTermAndConditionData: () =>
      needsCardTerms ? createConsentRecords([ContentTag.VISA_TERMS_AND_CONDITIONS_ID]) : null,
  };
}
