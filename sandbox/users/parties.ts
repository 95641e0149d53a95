/*
 * Serves party details: users get their own addresses and contact points, while administrators can
 * search and open the parties that `partiesFor` allows them. The first import is there only for
 * its seed.
 */
import "./data/company-samples";
import type { Party } from "../data/parties";
import { findOrRefuse, pick, where } from "../server/records";
import { by, get } from "../server/resource";
import { partiesFor } from "./data/party-relations";

const contactPoints = ({ personalDetails }: Party) => [
  { contactType: "EMAIL", email: personalDetails.email },
  { contactType: "MOBILE", phone: { areaCode: "91", number: personalDetails.mobileNumber } },
];

/**
 * Ignores case on both sides, so "MILL" finds "Hill Mills".
 */
const holds = (text: string, wanted: string) => text.toLowerCase().includes(wanted.toLowerCase());

/**
 * Contact points are looked up in a list holding just the user's own party, so another party's
 * number is refused.
 */
export default [
  get("parties/me/addresses", ({ user }) => ({ partyAddressDTO: user.party.addresses })),
  get("parties/{partyId}/contactPoints", ({ user, partyId }) => ({ contactPoints: contactPoints(findOrRefuse([user.party], partyId)) })),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("parties", ({ user, query }) => ({
        parties: where(partiesFor(user), query, {
          // Numbers must match in full, whereas part of a name is enough.
          partyId: ({ id }, wanted) => id.value === wanted,
          fullName: ({ personalDetails }, wanted) => holds(personalDetails.fullName, wanted),
        }).map((party) => pick(party, "id", "personalDetails")),
      })),
      get("parties/{partyId}", ({ user, partyId }) => {
        const party = findOrRefuse(partiesFor(user), partyId);
        return { party: { ...party, contactPoints: contactPoints(party) } };
      }),
    ],
  ),
];
