/*
 * Keeps two SMS settings: which bookings a customer is alerted of and from what amount, and the
 * language of each account's messages. Registrations are stored by party id, so users of the same
 * party share one, while languages are stored by account id. Language requests first look the
 * account up for the user with accountOf, and only then read or write the chosen language.
 */
import type { SmsRegData } from "@/records/alerts";
import { accountOf, type DemandDeposit } from "../data/accounts";
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { get, post, put, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";

/**
 * The minimum amounts are decimal texts, not numbers, and may be missing.
 */
interface Registration extends Partial<Pick<SmsRegData, "minAmtCredit" | "minAmtDebit">> {
  creditAlertFlg: "Y" | "N";
  debitAlertFlg: "Y" | "N";
}

/** Registrations by customer. They apply to all of the customer's current and savings accounts. */
const registrations = stored(
  () => new Map<string, Registration>([["000412", { creditAlertFlg: "N", debitAlertFlg: "Y", minAmtDebit: "1000" }]]),
);

const least = 0;

/**
 * The keys are what is stored and accepted in requests; the names are for display.
 */
const languages = { en: "English", hi: "हिन्दी", ml: "മലയാളം", ta: "தமிழ்", te: "తెలుగు", kn: "ಕನ್ನಡ" };
type Language = keyof typeof languages;

/** The languages of SMS messages, by account. */
const chosen = stored(() => new Map<string, Language>());
/** The language of an account's messages. Undefined if the account isn't kept in rupees. */
const languageOf = ({ id, currencyCode }: DemandDeposit) => (currencyCode === "INR" ? (chosen.get(id.value) ?? "en") : undefined);

export default [
  get("cz/v1/smsalertreg", ({ user }) => registrations.get(user.party.id.value) ?? { creditAlertFlg: "N", debitAlertFlg: "N" }),
  task(
    "GR_N_SAR_CREATE",
    "SMS Alert Registration",
    post(
      "cz/v1/smsalertreg",
      { creditAlertFlg: oneOf("Y", "N"), debitAlertFlg: oneOf("Y", "N"), "minAmtCredit?": "text", "minAmtDebit?": "text" },
      ({ user, body }) => {
        // A missing minimum is checked as "0" and passes. Up to 13 digits and two decimals are
        // allowed: "1000" and "1000.5" pass, "1000." and "-5" are refused.
        for (const amount of [body.minAmtCredit ?? "0", body.minAmtDebit ?? "0"])
          if (!/^\d{1,13}(\.\d\d?)?$/.test(amount) || Number(amount) < least) refuse("PERN_SMS_0011", "The minimum amount isn't valid.");
        // Replaces the whole registration, so a minimum that isn't sent again is gone.
        registrations.set(user.party.id.value, body);
      },
    ),
    { approval: false },
  ),
  enumeration("smsLanguages", languages, "cz/v1"),
  get("cz/v1/smsLanguage/{accountId}", ({ user, accountId }) => ({ language: languageOf(accountOf(user, accountId, "CSA")) })),
  task(
    "GR_N_VSMS",
    "Vernacular SMS",
    put(
      "cz/v1/smsLanguage/{accountId}",
      { language: oneOf(...(Object.keys(languages) as Language[])) },
      ({ user, accountId, body }) => void chosen.set(accountOf(user, accountId, "CSA").id.value, body.language),
    ),
  ),
  /** Sends a sample message in the account's language. */
  post("cz/v1/smsLanguage/{accountId}/sample", ({ user, accountId }) => {
    // An account in rupees always has a language, since languageOf falls back to en. So only
    // accounts in other currencies are refused here.
    if (!languageOf(accountOf(user, accountId, "CSA"))) refuse("PERN_SMS_0010", "No Mapping Available", 404);
  }),
];
