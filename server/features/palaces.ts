import { handlers } from '../core/handlers';

/** What the client asks of the palaces right after entering: nothing goes on. */
export const palaces = handlers({
  palaceGetInfo() {
    return { palaceInfo: [], grantInfo: [], likeInfo: { daily: 0, palace: [], grant: [] }, grantState: 0, buffId: 0, buffCount: 0 };
  },
});
