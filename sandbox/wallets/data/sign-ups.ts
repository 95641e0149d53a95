import { openKey, type Party, parties } from "../../data/parties";
import { type Wallet, wallets } from "../../data/wallets";
import { now } from "../../server/clock";
import { digits } from "../../server/digits";
import { refuse } from "../../server/refusal";
import type { Visit } from "../../server/session";
import { stored } from "../../server/state";
import { addUser, register } from "../../sign-in/data/registrations";
import { walletBy } from "./wallet-records";

interface SignUp {
  /** The reference of the code that was sent to the mobile number. */
  reference: string;
  mobileNumber: string;
  confirmed: boolean;
  /** The e-mail address, which becomes the user name, and whether the code that went there was entered. */
  email?: { emailId: string; reference: string; confirmed: boolean };
  /** The wallet that was opened. */
  walletId?: string;
}

/** People who are opening a wallet, by session. */
export const signUps = stored(() => new Map<string, SignUp>());

export const signUpOf = ({ session }: Visit): SignUp =>
  signUps.get(session?.id ?? "") ?? refuse("PERN_WLT_0020", "Please enter your mobile number first.");

export const openedBy = (visit: Visit, walletId: string): Wallet =>
  signUpOf(visit).walletId === walletId ? walletBy(walletId) : refuse("PERN_COM_0403", "This wallet isn't yours.", 403);

interface NewHolder {
  salutation?: string;
  firstName: string;
  lastName: string;
  gender: string;
  birthDate: string;
  emailId: string;
}

/** Creates a customer, a user and a wallet for someone who has confirmed a mobile number. */
export function open({ mobileNumber }: SignUp, holder: NewHolder, password: string): Wallet {
  const { firstName, lastName, birthDate, emailId } = holder;
  const number = `6${digits(5)}`;
  const party: Party = {
    id: openKey(number),
    personalDetails: { firstName, lastName, fullName: `${firstName} ${lastName}`, birthDate, email: emailId, mobileNumber },
    addresses: [{ type: "RES", postalAddress: { line1: "", city: "", state: "", country: "", zipCode: "" } }],
    identifications: [
      { type: "PAN", id: "" },
      { type: "PASSPORT", id: "" },
    ],
  };
  addUser(register("user or password", party), emailId, password);
  Object.assign(parties, { [`customer${number}`]: party });
  const today = now().toISOString();
  const { salutation, gender } = holder;
  const wallet: Wallet = {
    walletId: `66${digits(6)}`,
    partyId: number,
    salutation,
    firstName,
    lastName,
    gender,
    dob: birthDate,
    emailId,
    mobileNo: mobileNumber,
    kycStatus: "PEN",
    openedOn: today,
    lastUsed: today,
    movements: [],
  };
  wallets.push(wallet);
  return wallet;
}
