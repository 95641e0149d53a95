/** What texts say of the bank itself. A bank puts its own values here. */
export const bank = {
  name: "Brimora Bank",
  helpDesk: "1800 000 000",
  internetBanking: "/omnichannel/?",
  desktopBanking: "/",
  /** Signs the bank's certificates. */
  signatory: "Meera Nair",
  copyright: "Copyright © Brimora Bank. All rights reserved.",
};
