import { useState } from 'react';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { TargetRedeemLearning } from './TargetRedeemLearning';

/** Explains how to redeem the points of a target, if the country's content has such a text. */
export function RedeemLesson() {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { handleContentData } = useContent();
  const [isExpanded, setExpanded] = useState(false);
  const [lesson] = handleContentData(ContentTag.TARGET_LEARNING) ?? [];
  if (!lesson) return null;
  return (
    <TargetRedeemLearning
      targetData={lesson}
      languageCode={currentLanguageCode}
      isExpanded={isExpanded}
      onDismissClick={() => setExpanded(!isExpanded)}
      onLearnMoreClick={() => RedirectToView(views.faq, { filter: 'rewards' })}
      translate={Translate}
    />
  );
}
