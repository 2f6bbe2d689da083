import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Button } from '#/design-system/components/Button';
import { ButtonIcon } from '#/design-system/components/ButtonIcon';
import { Icon } from '#/design-system/components/Icon';
import { Label } from '#/design-system/components/Label';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centered, centeredRow } from '#/utils/viewport';
import { Feedback, type FeedbackProps } from './Feedback';
import { ProgressBar } from './progress/ProgressBar';

const { colors, colorTokens, spacing, typography } = trevaloTheme;
const { background, border, common, feedback, icon, interaction, text } = colorTokens;

export interface FileUploadProps {
  label?: string;
  description?: string;
  buttonLabel?: string;
  /** Names of the chosen documents. */
  files?: readonly string[];
  variant?: 'default' | 'edit' | 'uploading';
  type?: 'doc' | 'image';
  /** Address of the selected image. */
  imageUri?: string;
  progressPerc?: number;
  disabled?: boolean;
  required?: boolean;
  /** Called with the index of the file in the list; 0 for an image. */
  onDelete?: (position: number) => void;
  onUploadPress?: () => void;
  feedbackText?: string;
  feedbackType?: FeedbackProps['variant'];
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the tile that shows the kind of file. */
  wrapperStyle?: StyleProp<ViewStyle>;
}

/**
 * Shows the selected files and the progress of their upload. The parent component selects and
 * uploads them.
 */
export function FileUpload(props: FileUploadProps) {
  const { label, files = [], variant = 'default', type = 'doc', imageUri, containerStyle } = props;
  const { disabled = false, required, onDelete, feedbackText, feedbackType = 'info' } = props;
  const isLocked = disabled || variant === 'uploading';
  const zone = [disabled && styles.offZone, feedbackType === 'error' && styles.wrongZone];
  const bin = { icon: 'delete-outline', size: 'medium', disabled: isLocked } as const;
  return (
    <View style={[styles.container, containerStyle]}>
      <Label label={label} showLabelIcon required={required} />
      {imageUri && type === 'image' ? (
        <View style={[styles.picture, zone]}>
          <Image source={{ uri: imageUri }} style={styles.fill} />
          <View style={styles.corner}>
            <ButtonIcon {...bin} label="Delete the picture" onPress={() => onDelete?.(0)} />
          </View>
        </View>
      ) : (
        <DropZone {...props} isLocked={isLocked} style={zone} />
      )}
      {variant !== 'default' && type === 'doc' && files.length > 0 && (
        <View style={styles.files}>
          {files.map((name, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: file names can repeat
            <View key={position} style={styles.file}>
              <Icon
                name="insert-drive-file"
                size="medium"
                color={icon.colorIconDefault}
                disabled={disabled}
              />
              <View style={styles.name}>
                <Text style={[styles.nameText, disabled && styles.offText]}>{name}</Text>
              </View>
              <ButtonIcon
                {...bin}
                type="naked"
                label={`Delete ${name}`}
                color={icon.colorIconDefault}
                onPress={() => onDelete?.(position)}
              />
            </View>
          ))}
        </View>
      )}
      <Feedback message={feedbackText} variant={feedbackType} />
    </View>
  );
}

function DropZone({
  description,
  buttonLabel = 'Upload file',
  variant,
  type = 'doc',
  progressPerc = 0,
  disabled = false,
  onUploadPress,
  wrapperStyle,
  isLocked,
  style,
}: FileUploadProps & { isLocked: boolean; style: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.zone, style]}>
      {variant === 'uploading' ? (
        <ProgressBar value={progressPerc} />
      ) : (
        <View style={[styles.tile, description && styles.described, wrapperStyle]}>
          {type === 'image' ? (
            <Icon
              name="image-outline"
              size="medium"
              color={icon.colorIconDefault}
              disabled={disabled}
            />
          ) : (
            <View style={[styles.page, disabled && styles.offPage]}>
              <Text style={styles.pageText}>doc</Text>
            </View>
          )}
        </View>
      )}
      {!!description && (
        <Text style={[styles.description, isLocked && styles.offText]}>{description}</Text>
      )}
      <Button
        text={buttonLabel}
        leadingIcon="file-upload"
        variant="secondary"
        size="medium"
        showTrailing={false}
        disabled={isLocked}
        onPress={onUploadPress}
      />
    </View>
  );
}

const dashed = { width: '100%', borderWidth: 1, borderStyle: 'dashed', borderRadius: 8 } as const;

const styles = StyleSheet.create({
  container: { width: '100%', maxWidth: 350, alignItems: 'flex-start' },
  zone: {
    ...dashed,
    minHeight: 164,
    ...centered,
    gap: spacing.spacing16,
    padding: spacing.spacing16,
    borderColor: border.colorBorderDefault,
    backgroundColor: background.colorBackgroundLayer02,
  },
  offZone: {
    borderStyle: 'solid',
    borderColor: interaction.colorInteractionDisabledBackground,
    backgroundColor: interaction.colorInteractionDisabledBackground,
  },
  wrongZone: { borderStyle: 'dashed', borderColor: feedback.colorFeedbackError },
  picture: {
    ...dashed,
    height: 160,
    overflow: 'hidden',
    borderColor: interaction.colorInteractionDisabledBackground,
  },
  fill: StyleSheet.absoluteFill,
  corner: { position: 'absolute', end: 12, bottom: 12 },
  tile: { alignItems: 'center' },
  described: { marginBottom: spacing.spacing8 - spacing.spacing16 },
  page: {
    width: 27,
    height: 32,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 4,
    borderRadius: 3,
    // The folded corner.
    borderTopEndRadius: 10,
    backgroundColor: colors.auxiliary[600],
  },
  offPage: { backgroundColor: interaction.colorInteractionDisabled },
  pageText: { ...typography.xxSmallRegular, color: common.colorWhite },
  description: {
    ...typography.xSmallRegular,
    textAlign: 'center',
    color: text.colorTextPrimary,
  },
  offText: { color: interaction.colorInteractionDisabled },
  files: { width: '100%', marginTop: spacing.spacing8 },
  file: { ...centeredRow, gap: spacing.spacing8, padding: 8 },
  name: { flex: 1, alignItems: 'flex-start' },
  nameText: { ...typography.xSmallRegular, color: text.colorTextSecondary },
});
