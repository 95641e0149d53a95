const helpDeskNumber = "1800 000 000";

/** For what is India's own, wherever the bank is: its taxes, funds, railways and insurers. */
export const rupee: string = "INR";

/** What Indian money has of its own: its words, lakhs and crores, the rules of some products. */
export const isRupee = (currency: string): boolean => currency === rupee;

/** What a text says of rupees, "Amount(₹)" or "Non-INR", said of another currency. */
export const inCurrency = (currency: string, text: string): string => (isRupee(currency) ? text : text.replace(/INR|₹/g, currency));

/** The currency of the books until the server has told it. */
const currencies: Record<string, string> = { beta: "USD", gamma: "USD" };

interface Limits {
  /** The most that may go to a new payee on his first day, or be sent in a day without a verified e-mail address. */
  firstDay: string;
  /** The highest limit that customers set online. */
  online: string;
}

/** What texts say of the bank itself. A bank puts its own values here. */
export const bank = {
  name: "Brimora Bank",
  /** The sandbox reckons without a page. */
  get currency() {
    return currencies[globalThis.document?.documentElement.dataset.market ?? ""] ?? rupee;
  },
  /** By the currency of the books. English has words of its own for them. */
  limits: {
    INR: { firstDay: "₹\u00a050,000", online: "₹\u00a05,00,000", inEnglish: { firstDay: "Rs. 50000", online: "5 Lakh" } },
    USD: { firstDay: "$\u00a0500", online: "$\u00a05,000", inEnglish: { firstDay: "$500", online: "$5,000" } },
  } as Record<string, Limits & { inEnglish: Limits }>,
  /** How long its server keeps a session that nobody uses. */
  sessionMinutes: 15,
  /** No line breaks at these spaces, and the digits keep their order in a text that runs from right to left. */
  helpDesk: helpDeskNumber.replaceAll(" ", "\u00a0"),
  helpDeskLink: `tel:${helpDeskNumber.replaceAll(" ", "")}`,
  address: ["Brimora House", "12 Station Road", "Pune 411001"],
  /** Helps the bank's staff with the app of its companies. */
  supportDesk: "digital.support@example.com",
  privacyPolicy: "https://www.example.com/privacy",
  internetBanking: "/omnichannel/?",
  desktopBanking: "/",
  /** Signs the bank's certificates. */
  signatory: "Meera Nair",
  copyright: "Copyright © Brimora Bank. All rights reserved.",
};
