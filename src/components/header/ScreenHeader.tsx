import { Header, type HeaderProps } from './Header';

/** The title bar of most screens: back button, title, and optional icon buttons. */
export function ScreenHeader(props: HeaderProps) {
  return <Header isLeftContainer isTextContainer isRightContainer {...props} />;
}
