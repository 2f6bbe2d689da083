/** Prefixes for the names of a country's images. The country's identifier follows. */
export const ImageLabel = {
  AppIconGif: 'AppIconGif_',
  AppIcon: 'AppIcon_',
  AppIcon_White: 'AppIcon_White_',
  SplashIcon: 'SplashIcon_',
} as const;

/** Not used by the app. */
export const DeviceOrientation = { Portrait: 'portrait' } as const;

/** Whether a calendar selects one day or a period. */
export const CalendarSelectionType = { SINGLE: 'single', MULTIPLE: 'multiple' } as const;

/**
 * Maximum length of a bottom tab's label, depending on whether all labels together have at least 50
 * characters.
 */
export const bottomTabLabelLength = { moreThan50: 10, lessThan50: 13 } as const;

/** Types of images in a content item. */
export const IMAGE_TYPE = {
  THUMBNAIL: 'THUMBNAIL',
  DETAILS_PAGE_IMAGES: 'DETAILS_PAGE_IMAGES',
} as const;

export const DefaultLanguage = { English: 'en' } as const;
