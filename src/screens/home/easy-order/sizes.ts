import { widthPercent } from '#/utils/viewport';

/** Width of a card that stands beside others: part of the next one shows that there are more. */
export const cardWidth = widthPercent(65);

/** Height of the section with its title and one row of cards, as most products need it. */
export const sectionHeight = widthPercent(131);
