import type { ComponentProps } from 'react';
import type { AppPieces } from '#/components/popups/app-pieces';
import { HelplineCard } from './HelplineCard';
import { NewHelplineCard } from './NewHelplineCard';

/** The help card that the kit's pop-ups draw. */
export function HelplinePiece({
  designWithBorderAndWhiteBG,
  showHelplineEmail,
  ...card
}: ComponentProps<NonNullable<AppPieces['HelplineCard']>>) {
  if (!designWithBorderAndWhiteBG) return <HelplineCard {...card} />;
  return (
    <NewHelplineCard {...card} designWithBorderAndWhiteBG showHelplineEmail={showHelplineEmail} />
  );
}
