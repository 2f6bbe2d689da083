// Names that screens pass to the newer controls.

export const ICON = {
  NAME: {
    ADD: 'add',
    ALERT: 'alert',
    ALERT_OCTAGON: 'alert-octagon',
    ALERT_OCTAGON_OUTLINE: 'alert-octagon-outline',
    ALERT_OUTLINE: 'alert-outline',
    ASPECT_RATIO_MOBILE: 'aspect-ratio',
    BUSINESS: 'storefront',
    CANCEL: 'cancel',
    CHECK_CIRCLE_MOBILE: 'check-circle',
    CHEVRON_DOWN_MOBILE: 'chevron-down',
    CHEVRON_RIGHT_MOBILE: 'chevron-right',
    CHEVRON_UP_MOBILE: 'chevron-up',
    CLOSE: 'close',
    CLOSE_FULLSCREEN_MOBILE: 'close-fullscreen',
    DANGEROUS: 'dangerous',
    DELETE: 'delete-outline',
    FILTER_LIST: 'filter-list',
    GIFT: 'gift',
    HELP: 'help',
    HISTORY: 'history',
    INFO: 'info',
    INFO_OUTLINE: 'info-outline',
    LANGUAGE: 'language',
    MAIL_ERROR: 'email-alert-outline',
    MINUS: 'remove',
    PERSON_OUTLINE: 'person-outline',
    PLAY_ARROW_MOBILE: 'play-arrow',
    SEARCH: 'search',
    STORE_FRONT: 'storefront',
    VOLUME_HIGH_MOBILE: 'volume-high',
    VOLUME_OFF_MOBILE: 'volume-off',
    WARNING: 'warning',
  },
  POSITION: { LEFT: 'left', RIGHT: 'right' },
  SIZE: { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' },
  TYPE: { NAKED: 'naked' },
} as const;

// Further names and sizes of the icons that `ICON` is for.
export const ICON_NAME = {
  CHECK: 'check',
  CHECK_CIRCLE_MOBILE: 'check-circle',
  CLOSE: 'close',
  CONTENT_COPY: 'content-copy',
  LOCK_OUTLINE: 'lock-outline',
  PLAYLIST_ADD_CHECK_MOBILE: 'playlist-add-check',
  SYNC: 'sync',
} as const;

export const ICON_SIZE = { XTRASMALL: 'xSmall', SMALL: 'small', LARGE: 'large' } as const;

export const ButtonIconName = {
  ArrowDropUpMobile: 'arrow-drop-up',
  ArrowDropDownMobile: 'arrow-drop-down',
} as const;

/** Sizes of tags and icon buttons, of which `small` is the smallest. */
export const SIZE = { XTRASMALL: 'small', SMALL: 'small', MEDIUM: 'medium' } as const;

export const TAG_TYPE = { FILLED: 'filled', OUTLINED: 'outlined' } as const;

export const TAG_VARIANT = {
  DEFAULT: 'default',
  GREEN: 'green',
  NORMAL: 'gray',
  RED: 'red',
  /** Only supported by the reward points label. */
  YELLOW150: 'yellow150',
} as const;

export const TOAST_TYPE = {
  SUCCESS: 'success',
  ERROR: 'error',
  WARNING: 'warning',
  CREDITWARNING: 'creditWarning',
  INFO: 'info',
} as const;

export const IMAGE_CONTAINER_TYPE = { PROFILE_VIEW: 'profile', STORE_VIEW: 'store' } as const;
