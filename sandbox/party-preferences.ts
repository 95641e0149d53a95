import { partyFor } from "./data/parties";
import { preferencesOf } from "./data/party-preferences";
import { refuse } from "./server/refusal";
import { by, get } from "./server/resource";

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("parties/{partyId}/preferences", ({ user, partyId }) => {
      const { id } = partyFor(user, partyId);
      const { fileEncryptionKey, ...shown } =
        preferencesOf(id.value) ?? refuse("PERN_PPR_0001", "No preferences are maintained for this party.", 404);
      return { partyPreferencesDTOs: { ...shown, hasFileEncryptionKey: !!fileEncryptionKey } };
    }),
  ],
);
