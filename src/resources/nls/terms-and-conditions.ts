import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** The terms of internet and mobile banking. */
export const nls = bundle("terms-and-conditions", {
  read: "Read the terms and conditions",
  clauses: {
    scope: `These terms apply to internet and mobile banking at ${bank.name}, in addition to those of your accounts, cards and deposits.`,
    access: "Your user ID, passwords and the codes the bank sends you identify you. Any request made with them is treated as yours.",
    care: "Keep your passwords, PIN and codes to yourself. Don't write them down, and change them immediately if someone else may know them.",
    loss: `Tell the bank immediately if you lose your phone or see a transaction you didn't make: ${bank.helpDesk}. After that, you are not liable for misuse of your access.`,
    orders:
      "The bank carries out your requests within your limits, on the dates shown on the confirmation. It may refuse a request for lack of funds, for legal reasons or to protect you.",
    availability: "Services may be unavailable during maintenance. The bank gives notice if it can.",
    charges: "Charges follow the bank's current list. You will see them before you confirm a transaction.",
    data: "The bank uses your data to provide these services, to prevent fraud and to meet its legal duties.",
    changes: "The bank may change these terms with thirty days' notice. You may end your access at any time.",
  },
});
