/*
 * Reads and updates a customer's entry for the LPG subsidy. Entries sit in a stored map under the
 * party's ID, and a customer without one gets a draft made from the profile, with an empty LPG ID.
 * An update runs its checks first and then replaces the entry, so later reads return what was
 * submitted.
 */
import type { GasSubsidy } from "@/records/gas-subsidies";
import { accountOf } from "../data/accounts";
import type { User } from "../data/users";
import { refuse } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { stored } from "../server/state";

const consumers = stored(
  () =>
    new Map<string, GasSubsidy>([
      ["000412", { lpgId: "70000000412000001", dateOfBirth: "1986-04-12", name: "Asha Verma", addressLine1: "14 Lake View Road" }],
    ]),
);

/** The customer's entry for the subsidy. If there is none yet, it's filled in from what the bank knows about the customer. */
const consumerOf = ({ party: { id, personalDetails, addresses } }: User): GasSubsidy =>
  consumers.get(id.value) ?? {
    lpgId: "",
    dateOfBirth: personalDetails.birthDate ?? "",
    name: personalDetails.fullName,
    addressLine1: addresses[0]?.postalAddress.line1 ?? "",
  };

export default [
  get("cz/v1/LPG/LPGDetails", ({ user }) => consumerOf(user)),
  task(
    "LP_N_UPD",
    "LPG ID Updation",
    post(
      "cz/v1/LPG/{srcAccount}",
      { lpgId: "text", dateOfBirth: "text", name: "text", addressLine1: "text", "addressLine2?": "text", "addressLine3?": "text" },
      ({ user, srcAccount, body }) => {
        const { id } = accountOf(user, srcAccount, "CSA");
        if (!/^\d{17}$/.test(body.lpgId)) refuse("PERN_LPG_0001", "An LPG ID must have 17 digits.");
        // The user's own entry is skipped, so sending the same LPG ID again isn't refused.
        const taken = [...consumers].some(([party, { lpgId }]) => lpgId === body.lpgId && party !== user.party.id.value);
        if (taken) refuse("PERN_LPG_0002", "Another customer receives the subsidy for this LPG ID.");
        // This replaces the entry and doesn't merge: an optional address line that's left out of
        // the body is gone afterwards.
        consumers.set(user.party.id.value, { ...body, accountId: id });
      },
    ),
    { single: "cz/v1/LPG" },
  ),
];
