import { encrypt } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import type { CodeResource } from "@/framework/elements/api/forms/verification";
import { signedInUser } from "@/framework/session/signed-in-user";
import { nls } from "@/resources/nls/service-base";

const mobile = "wallets/registration/securityCode/mobile";

/** Sends a code to the mobile number. This is the first request of the sign-up, so visitors get a session before it. */
export async function requestCode(mobileNumber: string): Promise<void> {
  if (!(await signedInUser())) await openVisitorSession();
  await baseService.add({ url: mobile, repeatable: true, body: { mobileNumber } });
}

export const resendCode = (mobileNumber: string): Promise<unknown> => baseService.update({ url: mobile, body: { mobileNumber } });

export const checkCode = (mobileNumber: string, code: string): Promise<{ tokenValid?: boolean }> =>
  baseService.update({
    url: `${mobile}/authentication`,
    body: { mobileNumber },
    headers: { TOKEN_ID: code },
  });

/**
 * Sends a code to the e-mail address. The address becomes the user name, and its owner gets the money that was sent to it, so it has to be
 * confirmed.
 */
export async function sendEmailCode(emailId: string): Promise<CodeResource> {
  const baseUrl = "wallets/registration/securityCode/email";
  await baseService.add({ url: baseUrl, repeatable: true, body: { emailId } });
  return baseUrl;
}

export interface WalletHolder {
  salutation: string;
  firstName: string;
  lastName: string;
  gender: string;
  /** A day such as "1990-02-28". */
  birthDate: string;
  isMarketingConsent: boolean;
  email: string;
  password: string;
}

export async function createWallet(holder: WalletHolder): Promise<{ walletId?: Identifier }> {
  const { email, password, birthDate, ...person } = holder;
  const [secret] = await encrypt(password);
  const record = {
    partyOnBoardingDTO: { individualDTO: { ...person, birthDate: `${birthDate.replaceAll("-", "")}000000` } },
    walletDTO: { emailId: email },
    credentialsDTO: { username: email, password: secret },
  };
  return baseService.add({ url: "wallets/registration", body: record, unknownText: nls.mayBeRegistered });
}

/** Adds the money to the wallet that was sent to its holder before the wallet was opened. */
export const claimMoney = (walletId: string): Promise<unknown> =>
  baseService.add({ url: "wallets/{walletId}/claims", showMessage: false }, { walletId });

/** The screen that opens after the login. */
export const toWallet = { landingModule: "wallet", landingComponent: "wallet" };
