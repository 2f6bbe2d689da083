/** A country's picture has one of these names, followed by the country's identifier. */
export const ImageLabel = {
  AppIconGif: 'AppIconGif_',
  AppIcon: 'AppIcon_',
  AppIcon_White: 'AppIcon_White_',
  SplashIcon: 'SplashIcon_',
} as const;

export const DeviceOrientation = { Portrait: 'portrait' } as const;

/** Whether a calendar selects one day or a period. */
export const CalendarSelectionType = { SINGLE: 'single', MULTIPLE: 'multiple' } as const;

/** Longest label of a bottom tab, by whether all labels together have 50 characters or more. */
export const bottomTabLabelLength = { moreThan50: 10, lessThan50: 13 } as const;

/** Kinds of pictures in a content item. */
export const IMAGE_TYPE = {
  THUMBNAIL: 'THUMBNAIL',
  DETAILS_PAGE_IMAGES: 'DETAILS_PAGE_IMAGES',
} as const;

export const DefaultLanguage = { English: 'en' } as const;
