/*
 * Answers requests about parties: the user's own addresses, a party's contact points, and, for the
 * two administrator roles, a search and a single party. Contact points aren't read from a stored
 * list but built from the personal details on each request.
 */
import "./data/company-samples";
import { type Party, parties } from "./data/parties";
import { one, where } from "./server/records";
import { by, get } from "./server/resource";

const contactPoints = ({ personalDetails }: Party) => [
  { contactType: "EMAIL", email: personalDetails.email },
  { contactType: "MOBILE", phone: { areaCode: "91", number: personalDetails.mobileNumber } },
];

const holds = (text: string, wanted: string) => text.toLowerCase().includes(wanted.toLowerCase());

export default [
  get("parties/me/addresses", ({ user }) => ({ addresses: user.party.addresses })),
  get("parties/{partyId}/contactPoints", ({ partyId }) => ({ contactPoints: contactPoints(one(Object.values(parties), partyId)) })),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("parties", ({ query }) => ({
        parties: where(Object.values(parties), query, {
          // The ID has to match exactly, while part of a name is enough in either case: "verma"
          // finds "Asha Verma".
          partyId: ({ id }, wanted) => id.value === wanted,
          fullName: ({ personalDetails }, wanted) => holds(personalDetails.fullName, wanted),
        }),
      })),
      get("parties/{partyId}", ({ partyId }) => {
        const party = one(Object.values(parties), partyId);
        // Spreads into a new object, so the stored party doesn't get the added field.
        return { party: { ...party, contactPoints: contactPoints(party) } };
      }),
    ],
  ),
];
