import { Header, type HeaderProps } from './Header';

/** The title bar as nearly every screen has it: the way back, the title, and signs that are asked for. */
export function ScreenHeader(props: HeaderProps) {
  return <Header isLeftContainer isTextContainer isRightContainer {...props} />;
}
