import { Button } from '#/design-system/components/Button';
import { useTarget } from '#/hooks/targets/use-target';
import { useTranslate } from '#/i18n/use-translate';
import type { RecordId } from '#/types/common';

/** Button that joins a target. Orders only count after that. */
export function JoinButton({ targetId }: { targetId: RecordId }) {
  const { Translate } = useTranslate();
  const { optLayeredCampaign: joinTarget } = useTarget();
  return (
    <Button
      size="medium"
      text={Translate.JoinCampaign_join_label}
      leadingIcon={false}
      trailingIcon={false}
      onPress={() => void joinTarget(targetId)}
    />
  );
}
