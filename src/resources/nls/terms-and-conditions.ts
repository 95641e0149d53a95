import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** The terms of banking on the internet and by phone. */
export const nls = bundle("terms-and-conditions", {
  read: "Read the terms and conditions",
  clauses: {
    scope: `These terms hold for internet and mobile banking of ${bank.name}. They add to the terms of your accounts, cards and deposits.`,
    access:
      "You identify yourself by your user ID, your passwords and the codes that the bank sends you. What is requested with them counts as requested by you.",
    care: "Keep your passwords, PIN and codes to yourself. Don't write them down, and change them at once if somebody else may know them.",
    loss: `Tell the bank without delay if you lose your phone or see a transaction that isn't yours: ${bank.helpDesk}. From then on you are not liable for what others do with your access.`,
    orders:
      "The bank carries out your requests within the limits that hold for you, on the dates stated on the confirmation. It may refuse a request for lack of funds, for a legal reason or to protect you.",
    availability: "The services may rest for maintenance. The bank says so beforehand where it can.",
    charges: "The charges are those of the bank's current list. You see them before you confirm a transaction.",
    data: "The bank uses your data to provide these services, to prevent fraud and to meet its legal duties.",
    changes: "The bank may change these terms, and tells you thirty days before. You may end your access at any time.",
  },
});
