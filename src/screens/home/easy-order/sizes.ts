import { widthPercent } from '#/utils/frame';

/** Of one card beside others: the next one shows that there are more. */
export const cardWidth = widthPercent(65);

/** Of the section with its title and one row of cards, as most products need it. */
export const sectionHeight = widthPercent(131);
