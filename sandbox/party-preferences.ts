/*
 * Tells administrators the preferences of a party, which must be among those that partiesFor gives
 * for the user.
 */
import { preferencesOf } from "./data/party-preferences";
import { partiesFor } from "./data/party-relations";
import { one } from "./server/records";
import { refuse } from "./server/refusal";
import { by, get } from "./server/resource";

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("parties/{partyId}/preferences", ({ user, partyId }) => {
      const { id } = one(partiesFor(user), partyId);
      // Takes the key out of the rest, so that the answers below can only tell whether there is
      // one.
      const { fileEncryptionKey, ...shown } =
        preferencesOf(id.value) ?? refuse("PERN_PPR_0001", "No preferences are maintained for this party.", 404);
      const { partyName, channelAccess } = shown;
      // For parties other than their own, a CORPADMIN gets just these fields.
      if (user.segment === "CORPADMIN" && id !== user.party.id) return { partyPreferencesDTOs: { partyId: id, partyName, channelAccess } };
      return { partyPreferencesDTOs: { ...shown, hasFileEncryptionKey: !!fileEncryptionKey } };
    }),
  ],
);
