import { registerBank, requestAuthorization } from "./model";

const key = "externalBankRequest";

/**
 * Opens the other bank's page, where the customer agrees. This tab keeps the `state` of the request, to check that the bank's response
 * belongs to it.
 */
export async function authorize(bankCode: string): Promise<void> {
  const { authorizationUrl, state } = await requestAuthorization(bankCode);
  const target = new URL(authorizationUrl, location.origin);
  if (target.protocol !== "https:" && target.origin !== location.origin) throw new Error(`${target.origin} is no safe place to sign in.`);
  sessionStorage.setItem(key, JSON.stringify({ state, bankCode }));
  location.assign(target);
}

/** Registers the bank that has sent the customer back, and returns its code. Undefined if its response doesn't belong to the request. */
export async function completeAuthorization(code: string, state: string): Promise<string | undefined> {
  const begun: { state: string; bankCode: string } | null = JSON.parse(sessionStorage.getItem(key) ?? "null");
  if (state !== begun?.state) return undefined;
  await registerBank(code, state);
  sessionStorage.removeItem(key);
  return begun.bankCode;
}
