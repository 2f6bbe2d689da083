import { Image, StyleSheet, View } from 'react-native';
import { fill } from '#/utils/viewport';
import { trevaloTheme } from '../../theme/themes';
import type { ButtonIconProps } from '../ButtonIcon';
import { BookmarkButton } from './BookmarkButton';
import { CardBody, type CardBodyProps } from './CardBody';
import { CardFooter, type CardFooterProps } from './CardFooter';
import { CardHeader, type CardHeaderProps } from './CardHeader';
import { cardBorder } from './card-state';
import { FullImageCard, type FullImageCardProps } from './FullImageCard';

const { colors, spacing } = trevaloTheme;

export interface CardV2Props extends FullImageCardProps {
  /** A basic card has no picture, the others need one. */
  type?: 'basic' | 'withImage' | 'fullImage';
  cardHeader?: CardHeaderProps;
  cardBody?: CardBodyProps;
  cardFooter?: CardFooterProps;
  /** Allows other content than buttons in the footer. */
  interactive?: boolean;
  /** Props of the bookmark button over the image. */
  buttonIcon?: Partial<ButtonIconProps>;
}

/** A card of sections, with or without an image, or a large image with texts on it. */
export function CardV2(props: CardV2Props) {
  const { type, image = '' } = props;
  if (type === 'basic' && !image) return <BasicCard {...props} />;
  if (type === 'withImage' && image) return <PictureCard {...props} />;
  if (type === 'fullImage' && image) return <FullImageCard {...props} />;
  return null;
}

function Sections({ cardHeader, cardBody, cardFooter, interactive = false, state }: CardV2Props) {
  const disabled = state === 'disabled';
  return (
    <>
      {cardHeader && <CardHeader {...cardHeader} disabled={disabled} />}
      {cardBody && <CardBody {...cardBody} disabled={disabled} />}
      {cardFooter && (
        <CardFooter
          {...cardFooter}
          type={interactive ? cardFooter.type : 'heirarchy'}
          disabled={disabled}
        />
      )}
    </>
  );
}

function BasicCard(props: CardV2Props) {
  return (
    <View style={[styles.card, styles.wide, styles.sections, cardBorder(props.state)]}>
      <Sections {...props} />
    </View>
  );
}

function PictureCard(props: CardV2Props) {
  const { image, orientation, state, buttonIcon } = props;
  const isRow = orientation === 'horizontal';
  return (
    <View
      style={[styles.card, isRow ? [styles.wide, styles.row] : styles.narrow, cardBorder(state)]}
    >
      <View style={isRow ? styles.strip : styles.band}>
        <Image
          source={{ uri: image }}
          style={[StyleSheet.absoluteFill, state === 'disabled' && styles.pale]}
        />
        {!isRow && buttonIcon && (
          <View style={styles.button}>
            <BookmarkButton type="default" {...buttonIcon} disabled={state === 'disabled'} />
          </View>
        )}
      </View>
      <View style={[styles.sections, isRow && fill]}>
        <Sections {...props} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    maxWidth: '100%',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 8,
    backgroundColor: colors.blue[50],
  },
  wide: { width: 300 },
  narrow: { width: 220 },
  row: { flexDirection: 'row' },
  sections: { gap: spacing.spacing16, padding: spacing.spacing16 },
  strip: { width: 64 },
  band: { height: 128 },
  pale: { opacity: 0.5 },
  button: { position: 'absolute', top: 8, end: 8 },
});
