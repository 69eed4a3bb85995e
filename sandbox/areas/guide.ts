import { area } from '../core';
import { guideOf } from '../model';

/** The tutorial runs in the client. The server only remembers how far it has come. */
export default area({
  requests: {
    user_getGuideNum: ({ lord }) => ({ guideNum: guideOf(lord).chapter, list: [] }),

    user_setGuideNum({ lord }, chapter) {
      guideOf(lord).chapter = chapter;
      return { guideNum: chapter, list: [] };
    },

    user_setGuideNoStr: ({ lord }) => ({ guideNum: guideOf(lord).chapter, list: [] }),
  },
});
