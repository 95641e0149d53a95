const helpDeskNumber = "1800 000 000";

/** The currency of everything that is Indian wherever the bank is: taxes, funds, railways and insurers. */
export const rupee: string = "INR";

/** True if a currency is the rupee, which has its own words, lakhs and crores, and rules for some products. */
export const isRupee = (currency: string): boolean => currency === rupee;

/** Replaces the rupee in a text, e.g. in "Amount(₹)" or "Non-INR", by another currency. */
export const inCurrency = (currency: string, text: string): string => (isRupee(currency) ? text : text.replace(/INR|₹/g, currency));

/** The currency of the bank's books by market, until the server has returned it. In other markets, it's the rupee. */
const currencies: Record<string, string> = { beta: "USD", gamma: "USD" };

interface Limits {
  /** The highest amount that may go to a new payee on the first day, or be sent in a day without a verified e-mail address. */
  firstDay: string;
  /** The highest limit that customers can set online. */
  online: string;
}

/** The bank's details that appear in texts. A bank puts its own values here. */
export const bank = {
  name: "Brimora Bank",
  /** The sandbox uses this without a page. */
  get currency() {
    return currencies[globalThis.document?.documentElement.dataset.market ?? ""] ?? rupee;
  },
  /** By the currency of the bank's books. English texts write the amounts differently. */
  limits: {
    INR: { firstDay: "₹\u00a050,000", online: "₹\u00a05,00,000", inEnglish: { firstDay: "Rs. 50000", online: "5 Lakh" } },
    USD: { firstDay: "$\u00a0500", online: "$\u00a05,000", inEnglish: { firstDay: "$500", online: "$5,000" } },
  } as Record<string, Limits & { inEnglish: Limits }>,
  /** How long the server keeps an unused session, in minutes. */
  sessionMinutes: 15,
  /** Its spaces don't break lines, and keep the digits in order in right-to-left text. */
  helpDesk: helpDeskNumber.replaceAll(" ", "\u00a0"),
  helpDeskLink: `tel:${helpDeskNumber.replaceAll(" ", "")}`,
  address: ["Brimora House", "12 Station Road", "Pune 411001"],
  /** The support for the bank's staff, for questions about its app for companies. */
  supportDesk: "digital.support@example.com",
  privacyPolicy: "https://www.example.com/privacy",
  internetBanking: "/omnichannel/?",
  desktopBanking: "/",
  /** The person who signs the bank's certificates. */
  signatory: "Meera Nair",
  copyright: "Copyright © Brimora Bank. All rights reserved.",
};
