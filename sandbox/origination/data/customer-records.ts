import type { Party } from "../../data/parties";

const documentOf = ({ identifications }: Party, kind: string) => identifications.find(({ type }) => type === kind);
const numberOf = (party: Party, kind: string): string => documentOf(party, kind)?.id ?? "";

/**
 * True if the customer joined the bank through an application, so that the bank only knows what they entered there. Such customers have a
 * social security number in place of the PAN, or nothing.
 */
export const cameByApplication = (party: Party): boolean => /^\d*$/.test(numberOf(party, "PAN"));

const identificationsOf = (party: Party): object[] =>
  [
    { identificationId: "1", type: "SSN", id: cameByApplication(party) ? numberOf(party, "PAN") : `412${party.id.value}` },
    {
      identificationId: "2",
      type: "PAS",
      id: numberOf(party, "PASSPORT"),
      placeOfIssue: documentOf(party, "PASSPORT")?.placeOfIssue ?? party.addresses[0]!.postalAddress.country,
      issueDate: documentOf(party, "PASSPORT")?.issueDate ?? "2021-06-14",
      expiryDate: documentOf(party, "PASSPORT")?.expiryDate ?? "2031-06-13",
    },
  ].filter(({ id }) => id);

/**
 * Returns everything that the bank knows about a customer who applies: personal details and, by the address of each step, the records that
 * the step would have sent.
 */
export function knownOf(party: Party): { personalInfo: object } & Record<string, object> {
  const { personalDetails, addresses } = party;
  return {
    personalInfo: {
      firstName: personalDetails.firstName,
      middleName: personalDetails.middleName ?? "",
      lastName: personalDetails.lastName,
      birthDate: personalDetails.birthDate,
      email: personalDetails.email,
    },
    addresses: addresses.map(({ type, postalAddress: { zipCode: postalCode, ...address } }, at) => ({
      addressId: `${at + 1}`,
      type,
      status: "CURRENT",
      postalAddress: { ...address, postalCode },
    })),
    contacts: [
      {
        contactId: "1",
        contactType: "HMO",
        phone: { areaCode: addresses[0]!.postalAddress.country === "US" ? "+1" : "+91", number: personalDetails.mobileNumber },
      },
      { contactId: "2", contactType: "PEM", email: personalDetails.email },
    ],
    identifications: identificationsOf(party),
  };
}
