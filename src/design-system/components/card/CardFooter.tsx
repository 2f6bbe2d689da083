import { ButtonHierarchy, type ButtonHierarchyProps } from '../ButtonHierarchy';
import { CardSlot, type SlotElement } from './CardSlot';

export interface CardFooterProps {
  type?: 'slot' | 'heirarchy';
  buttonHierarchy?: ButtonHierarchyProps;
  slot?: SlotElement;
  disabled?: boolean;
}

/** Large buttons below each other, or an element of the caller. */
export function CardFooter({ type, buttonHierarchy, slot, disabled }: CardFooterProps) {
  if (type === 'slot') return <CardSlot slot={slot} disabled={disabled} />;
  if (type !== 'heirarchy') return null;
  return (
    <ButtonHierarchy
      {...buttonHierarchy}
      orientation="vertical"
      type="primary"
      size="large"
      disabled={disabled}
    />
  );
}
