/*
 * Defines the details of a registration and sends them to the bank, whose answer carries the ID
 * needed for the next steps.
 */
import { baseService } from "@/base-models/service-base";

/**
 * Returns a new object on each call. `startAgain` copies it over the current details, so a member
 * not listed here would keep its old value.
 */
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
  /** Missing if the bank hasn't started a registration. */
  registrationDto?: {
    registrationId: string;
    /** Set if the customer already has a user ID. */
    username?: string;
  };
}

export const createRequest = <Sent extends object>(request: Sent): Promise<UserRegistration> =>
  baseService.add({ url: "registration", dedupeKey: [], body: request });
