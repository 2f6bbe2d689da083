import type { ComponentType } from 'react';
import { ButtonsPage } from './ButtonsPage';
import { ChoicesPage } from './ChoicesPage';
import { ListsPage } from './ListsPage';
import { PicturesPage } from './PicturesPage';
import { PopupsPage } from './PopupsPage';
import { TextsPage } from './TextsPage';

/** One page for each group of controls; whoever builds further ones adds a line. */
export const galleryPages: { title: string; Page: ComponentType }[] = [
  { title: 'Texts', Page: TextsPage },
  { title: 'Buttons', Page: ButtonsPage },
  { title: 'Choices', Page: ChoicesPage },
  { title: 'Pictures', Page: PicturesPage },
  { title: 'Pop-ups', Page: PopupsPage },
  { title: 'Lists', Page: ListsPage },
];
