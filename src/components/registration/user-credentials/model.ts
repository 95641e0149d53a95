import { baseService } from "@/base-models/service-base";

export const newCredentials = () => ({
  registrationId: "",
  firstName: "",
  lastName: "",
  emailId: "",
  partyId: "",
  dateOfBirth: "",
  customer: "",
  remarks: "",
  mobileNumber: "",
  tokenId: "",
  accountNumber: "",
  username: "",
  password: "",
  creditCardNumber: "",
  creditCardNameOnCard: "",
  creditCardExpiryDate: "",
  creditCardCVVNumber: "",
  debitCardNumber: "",
  debitCardPin: "",
  accountType: "",
});

export type RegistrationRequest = ReturnType<typeof newCredentials>;

interface UserRegistration {
  /** Not there where the bank has begun nothing. */
  registrationDto?: {
    registrationId: string;
    /** Of who has a user ID already. */
    username?: string;
  };
}

export const createRequest = <Sent extends object>(request: Sent): Promise<UserRegistration> =>
  baseService.add({ url: "registration", dedupeKey: [], body: request });
