import type { ComponentProps } from 'react';
import type { InjectedComponents } from '#/components/popups/injected-components';
import { HelplineCard } from './HelplineCard';
import { NewHelplineCard } from './NewHelplineCard';

/** The help card that pop-ups of the design system render. */
export function InjectedHelplineCard({
  designWithBorderAndWhiteBG,
  showHelplineEmail,
  ...card
}: ComponentProps<NonNullable<InjectedComponents['HelplineCard']>>) {
  if (!designWithBorderAndWhiteBG) return <HelplineCard {...card} />;
  return (
    <NewHelplineCard {...card} designWithBorderAndWhiteBG showHelplineEmail={showHelplineEmail} />
  );
}
