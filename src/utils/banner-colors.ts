interface ContentParameter {
  key: string;
  value: string;
}

type Parameters = readonly ContentParameter[] | null | undefined;

function firstValue(parameters: Parameters, ...keys: string[]): string | undefined {
  return parameters?.find(({ key }) => keys.includes(key))?.value;
}

const transparentBackgrounds = ['', 'transparent', '#ffffff'];

export function getPromotionBannerColors(parameters: Parameters) {
  const backgroundColor = firstValue(parameters, 'background-color') ?? '';
  return {
    backgroundColor,
    textColor: firstValue(parameters, 'textColor'),
    subTitleColor: firstValue(parameters, 'subTitleColor'),
    isTransparent: transparentBackgrounds.includes(backgroundColor.trim()),
  };
}

export function getAnnouncementsBannerColors(parameters: Parameters) {
  return {
    backgroundColor: firstValue(parameters, 'background', 'background-color'),
    textColor: firstValue(parameters, 'title_color', 'textColor'),
    subTitleColor: firstValue(parameters, 'description_color', 'subTitleColor'),
  };
}
