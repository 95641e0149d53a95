import { registerBank, requestAuthorization } from "./model";

const key = "externalBankRequest";

/** Leaves for the other bank. What it sends back must belong to this request, so its mark stays in this tab. */
export async function authorize(bankCode: string): Promise<void> {
  const { authorizationUrl, state } = await requestAuthorization(bankCode);
  const target = new URL(authorizationUrl, location.origin);
  if (target.protocol !== "https:" && target.origin !== location.origin) throw new Error(`${target.origin} is no safe place to sign in.`);
  sessionStorage.setItem(key, JSON.stringify({ state, bankCode }));
  location.assign(target);
}

/** Registers the bank that the customer comes back from, and names it; nothing where the answer isn't that of the request. */
export async function completeAuthorization(code: string, state: string): Promise<string | undefined> {
  const begun: { state: string; bankCode: string } | null = JSON.parse(sessionStorage.getItem(key) ?? "null");
  if (state !== begun?.state) return undefined;
  await registerBank(code, state);
  sessionStorage.removeItem(key);
  return begun.bankCode;
}
