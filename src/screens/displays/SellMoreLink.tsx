import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/buttons/Button';
import { SourceSansProSemiBold } from '#/components/theme/fonts';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';

/** Links back to the other ways in which a store can sell more. */
export function SellMoreLink({ isTextButton }: Pick<ButtonProps, 'isTextButton'>) {
  const { RacksAndCooler: texts } = useTranslate();
  const { RedirectToView } = useNavigate();
  const open = () => RedirectToView(views.sellMore);
  return (
    <Button
      isTextButton={isTextButton}
      title={texts.RacksAndCoolers_GoTo_SellMore}
      onPress={open}
      textStyle={styles.text}
      testID="btn_go_to_sell_more"
    />
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: SourceSansProSemiBold },
});
