import { useState } from 'react';
import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';

interface Video {
  id?: string;
  video?: string;
  metaData?: { posterImage?: string };
}

/**
 * Returns the video of the welcome screen, which shows how to register. It stays the same when newer
 * content arrives.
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
