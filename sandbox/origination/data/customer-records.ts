import type { Party } from "../../data/parties";

/** What the bank knows of a customer who applies: the applicant's particulars, and by its address what each step would have sent. */
export const knownOf = ({ personalDetails, addresses, identifications }: Party): { personalInfo: object } & Record<string, object> => ({
  personalInfo: {
    firstName: personalDetails.firstName,
    lastName: personalDetails.lastName,
    birthDate: personalDetails.birthDate,
    email: personalDetails.email,
  },
  addresses: addresses.map(({ type, postalAddress: { zipCode: postalCode, ...address } }, at) => ({
    addressId: `${at + 1}`,
    type,
    postalAddress: { ...address, postalCode },
  })),
  contacts: [
    { contactId: "1", contactType: "HMO", phone: { areaCode: "+91", number: personalDetails.mobileNumber } },
    { contactId: "2", contactType: "PEM", email: personalDetails.email },
  ],
  identifications: identifications.map(({ type, id }, at) => ({ identificationId: `${at + 1}`, type, id })),
});
