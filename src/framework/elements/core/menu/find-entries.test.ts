import { expect, test, vi } from "vitest";
import type { UserSegment } from "@/records/users";

/** What the search puts first, on a page in a language. */
async function search(segment: UserSegment, language = "en") {
  sessionStorage.setItem("user-locale", language);
  vi.resetModules();
  const { translate } = await import("@/resources/bundle");
  await translate("home");
  const { findable, findEntries } = await import("./find-entries");
  const { entriesToFind, menuOf } = await import("./menu-item");
  const entries = findable(entriesToFind(segment, menuOf(segment)));
  return (words: string) => findEntries(words, entries)[0]?.item.name;
}

const asked: [UserSegment, Record<string, string | undefined>][] = [
  [
    "RETAIL",
    {
      "last month's spending": "trends",
      "see my spending": "trends",
      "I lost my card": "debit-card",
      "new card": "debit-card-apply",
      "replace card": "debit-card-list",
      "Credit Card Activation": "card-details",
      "why was my payment refused": "fund-transfer-history",
      "open a deposit": "td-open",
      receipt: "fund-transfer-history",
      pay: "payments-money-transfer",
      payments: "payments-money-transfer",
      transfer: "payments-money-transfer",
      bills: "manage-bill-payments",
      "my limits": "my-limits",
      "my application": "application-tracking-base",
      "cheque status": "cheque-status", // an entry's own name goes before what people call another
      "check my balance": "demand-deposit-details",
      "where is the branch": "atm-locator",
      "Scheduled Payments": "scheduled-payments",
      "budget for groceries": "list-budget",
      "saving for a trip": "list-goal",
      "please log me out": "logout",
      log: "change-password", // not out at once
      sign: "digital-signature-enrol",
      out: "outward-remittance",
      quiet: undefined, // not mistyped for "quit"
      "term deposit": "td-details", // not its nominees
      "my FD matures": "td-open",
      "manage beneficiary": "manage-payees-billers",
      "remove a beneficiary": "manage-payees-billers",
      "new beneficiary": "bank-account-payee",
      "remove a benificiary": "manage-payees-billers",
      charges: "demand-deposit-transactions", // not "Quick Recharge"
      "cancel a transfer": "scheduled-payments",
      "delete a message": "mailbox-base",
      "apply for insurance": "apply-for-insurance",
      apply: "apply-for-loan",
      "withdraw cash": "atm-locator",
    },
  ],
  [
    "CORP",
    {
      payables: "supply-chain-finance",
      "what do we owe this week": "manage-bill-payments",
      "what must we pay this week": "manage-bill-payments",
      "update card limit": "credit-card-limits",
      "get finance for an invoice": "request-finance-global",
      "ask for finance": "request-finance-global",
    },
  ],
  ["ADMIN", { "unlock a customer": "users", user: "users", limit: "limit-search" }],
];

test.each(asked)("the search understands what people of the segment %s ask for", async (segment, words) => {
  const first = await search(segment);
  expect(Object.fromEntries(Object.keys(words).map((typed) => [typed, first(typed)]))).toEqual(words);
});

/** As people write it who type fast, or on a Latin keyboard. */
const english = {
  bill: "manage-bill-payments",
  "block card": "debit-card",
  "blok crad": "debit-card",
  loan: "loan-details",
  statement: "demand-deposit-transactions",
  password: "change-password",
  "log out": "logout",
  logou: "logout",
  logot: "logout",
  FD: "td-open",
};
const entries = [
  "transfer-payee-upi",
  "update-re-kyc",
  "tds",
  "debit-card",
  "demand-deposit-details",
  "manage-payees-billers",
  "scheduled-payments",
  "atm-locator",
];

test.each(
  Object.entries({
    hi: ["यूपीआई", "केवाईसी", "टी डी एस", "कार्ड बंद", "अकाउंट", "लाभार्थी बदलो"],
    mr: ["यूपीआय", "केवायसी", "टीडीएस", "कार्ड बंद करायचे आहे", "अकाउंट", "लाभार्थी बदला", "ट्रान्सफर रद्द करा", "पैसे काढायचे"],
    gu: ["યુપીઆઈ", "કેવાયસી", "ટીડીએસ", "કાર્ડ બંધ", "એકાઉન્ટ", "લાભાર્થી બદલો", "ટ્રાન્સફર રદ કરો", "પૈસા ઉપાડવા"],
    pa: ["ਯੂਪੀਆਈ", "ਕੇਵਾਈਸੀ", "ਟੀਡੀਐਸ", "ਕਾਰਡ ਬੰਦ", "ਅਕਾਊਂਟ", "ਲਾਭ ਪਾਤਰੀ ਬਦਲੋ", "ਟ੍ਰਾਂਸਫਰ ਰੱਦ ਕਰੋ", "ਪੈਸੇ ਕਢਵਾਉਣੇ"],
    or: ["ୟୁପିଆଇ", "କେୱାଇସି", "ଟିଡିଏସ", "ଡେବିଟ କାର୍ଡ ବନ୍ଦ", "ବ୍ୟାଲେନ୍ସ", "ହିତାଧିକାରୀ ବଦଳାନ୍ତୁ"],
    ta: ["யுபிஐ", "கேஒய்சி", "டிடிஎஸ்", "கார்டை மூடு", "அக்கவுண்ட்", "பயனாளியை மாற்று"],
    te: ["యూపీఐ", "కేవైసీ", "టీడీఎస్", "కార్డుని మూసేయాలి", "అకౌంట్", "లబ్దిదారుని మార్చు"],
    kn: ["ಯುಪಿಐ", "ಕೆವೈಸಿ", "ಟಿಡಿಎಸ್", "ಕಾರ್ಡ್ ಮುಚ್ಚಿ", "ಅಕೌಂಟ್", "ಫಲಾನುಭವಿಯನ್ನು ತೆಗೆಯಿರಿ"],
    ml: ["യുപിഐ", "കെവൈസി", "ടിഡിഎസ്", "കാർഡ് ക്ലോസ്", "ബാലൻസ്", "ഗുണഭോക്താവിനെ മാറ്റുക"],
    fr: ["UPI", "KYC", "TDS", "perdu ma CB", "découvert", "changer de bénéficiaire", "annuler un virement", "retirer de l'argent"],
    ar: ["يو بي آي", "كي واي سي", "تي دي اس", "إغلاق البطاقة", "رصيد", "احذف المستفيد", "الغاء تحويل", "سحب نقود"],
  }),
)("the search knows words as people write them who read %s, and its own on a button", async (language, words) => {
  const first = await search("RETAIL", language);
  const { nls } = await import("@/resources/nls/confirm-screen");
  const { nls: header } = await import("@/resources/nls/header");
  await (await import("@/resources/bundle")).translate("demand-deposits");
  const { nls: card } = await import("@/components/demand-deposits/debit-cards.texts");
  const expected = {
    ...Object.fromEntries(words.map((typed, at) => [typed, entries[at]])),
    ...english,
    [nls.confirm.actions.viewBills]: "manage-bill-payments",
    [header.topProfile.labels.logout]: "logout",
    [card.buttons.blockCards]: "debit-card", // as likely lost as a credit card
  };
  expect(Object.fromEntries(Object.keys(expected).map((typed) => [typed, first(typed)]))).toEqual(expected);
});

test("the search understands Hindi mistyped and on a Latin keyboard", async () => {
  const expected = {
    ब्लाक: "cheque-stop-unblock",
    "card kho gaya": "debit-card",
    "paisa bhejo": "payments-money-transfer",
    "bijli ka bill bharna hai": "manage-bill-payments",
    "khata band karna hai": "mailbox-base",
  };
  const first = await search("RETAIL", "hi");
  expect(Object.fromEntries(Object.keys(expected).map((typed) => [typed, first(typed)]))).toEqual(expected);
});
