import { useState } from 'react';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';

interface Video {
  id?: string;
  video?: string;
  metaData?: { posterImage?: string };
}

/**
 * Returns the video that shows how to register, from the content as it was when the screen opened.
 */
export function useNewWelcome() {
  const { handleContentData } = useContent();
  const [registrationVideo] = useState(() => {
    const [item] = handleContentData(ContentTag.REGISTRATIONVIDEO) ?? [];
    const [first = {}] = (item?.videos ?? []) as Video[];
    return {
      videoId: first.id ?? '',
      videoLink: first.video ?? '',
      videoPosterImage: first.metaData?.posterImage ?? '',
    };
  });
  return { registrationVideo };
}
