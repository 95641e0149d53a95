import type { Party } from "../../data/parties";

/** What the bank knows of a customer who applies: the applicant's particulars, and by its address what each step would have sent. */
export const knownOf = ({
  id: number,
  personalDetails,
  addresses,
  identifications,
}: Party): { personalInfo: object } & Record<string, object> => ({
  personalInfo: {
    firstName: personalDetails.firstName,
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
  identifications: [
    { identificationId: "1", type: "SSN", id: `412${number.value}` },
    {
      identificationId: "2",
      type: "PAS",
      id: identifications.find(({ type }) => type === "PASSPORT")!.id,
      placeOfIssue: addresses[0]!.postalAddress.country,
      issueDate: "2021-06-14",
      expiryDate: "2031-06-13",
    },
  ],
});
