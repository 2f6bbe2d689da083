import { useState } from 'react';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';

interface Video {
  id?: string;
  video?: string;
  metaData?: { posterImage?: string };
}

/** The video that shows how to register, as the content has it when the screen opens. */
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
