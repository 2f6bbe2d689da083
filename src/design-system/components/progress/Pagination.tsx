import { StyleSheet, Text, View } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';
import { centered, centeredRow, circle, square, thinBorder } from '#/utils/viewport';
import { TouchableWrapper } from '../../Touchable';
import { trevaloTheme } from '../../theme/themes';
import { BaseButton } from '../BaseButton';
import { type PageEntry, usePagination } from './use-pagination';

const { border, colors, typography } = trevaloTheme;

export interface PaginationProps {
  /** Starts at 1. */
  currentPage?: number;
  pageCount?: number;
  variant?: 'number' | 'dot';
  paginationThreshold?: number;
  /** Called with the requested page; the parent component changes `currentPage`. */
  onUpdate?: (page: number) => void;
}

/** Shows the current page, with buttons for the others. */
export function Pagination({
  currentPage = 1,
  pageCount = 1,
  variant = 'number',
  paginationThreshold,
  onUpdate,
}: PaginationProps) {
  const entries = usePagination({ pageCount, currentPage, paginationThreshold });
  const goTo = (entry: PageEntry) => {
    if (entry !== '...' && entry !== currentPage) onUpdate?.(entry);
  };
  const barProps = { entries, currentPage, pageCount, goTo };
  return variant === 'number' ? <NumberBar {...barProps} /> : <DotRow {...barProps} />;
}

interface BarProps {
  entries: PageEntry[];
  currentPage: number;
  pageCount: number;
  goTo: (entry: PageEntry) => void;
}

function NumberBar({ entries, currentPage, pageCount, goTo }: BarProps) {
  const arrows = layoutDirection.isRightToLeft()
    ? (['chevron-right', 'chevron-left'] as const)
    : (['chevron-left', 'chevron-right'] as const);
  const arrow = { size: 'medium', showLabel: false, showDropdown: false } as const;
  return (
    <View style={styles.row}>
      <BaseButton
        {...arrow}
        leadingIcon={arrows[0]}
        aria-label="Previous page"
        disabled={currentPage <= 1}
        onPress={() => goTo(currentPage - 1)}
        style={[styles.button, styles.first]}
      />
      {entries.map((entry, index) => (
        <BaseButton
          // biome-ignore lint/suspicious/noArrayIndexKey: there may be two gaps
          key={index}
          size="medium"
          label={String(entry)}
          aria-current={entry === currentPage ? 'page' : undefined}
          showLeadingIcon={false}
          showDropdown={false}
          isActive={entry === currentPage}
          disabled={entry === '...'}
          onPress={() => goTo(entry)}
          style={[styles.button, styles.joined]}
        />
      ))}
      <BaseButton
        {...arrow}
        leadingIcon={arrows[1]}
        aria-label="Next page"
        disabled={currentPage >= pageCount}
        onPress={() => goTo(currentPage + 1)}
        style={[styles.button, styles.joined, styles.last]}
      />
    </View>
  );
}

function DotRow({ entries, currentPage, pageCount, goTo }: BarProps) {
  return (
    <View style={styles.row}>
      {entries.map((entry, index) => {
        const isCurrent = entry === currentPage;
        return (
          <TouchableWrapper
            // biome-ignore lint/suspicious/noArrayIndexKey: there may be two gaps
            key={index}
            aria-label={entry === '...' ? entry : `${entry} / ${pageCount}`}
            aria-current={isCurrent}
            disabled={entry === '...'}
            onPress={() => goTo(entry)}
            style={styles.area}
          >
            {entry === '...' ? (
              <Text style={styles.gap}>...</Text>
            ) : (
              <View style={[styles.dot, isCurrent && styles.currentDot]} />
            )}
          </TouchableWrapper>
        );
      })}
    </View>
  );
}

const corner = 4;

const styles = StyleSheet.create({
  row: { ...centeredRow, justifyContent: 'center' },
  button: thinBorder(border.border07.borderColor),
  joined: { borderStartWidth: 0 },
  first: { borderStartStartRadius: corner, borderEndStartRadius: corner },
  last: { borderStartEndRadius: corner, borderEndEndRadius: corner },
  area: { ...square(32), flexShrink: 1, ...centered },
  dot: { ...circle(8), backgroundColor: colors.gray[500] },
  currentDot: { width: 24, backgroundColor: colors.primary[500] },
  gap: { ...typography.smallRegular, color: colors.gray[500] },
});
