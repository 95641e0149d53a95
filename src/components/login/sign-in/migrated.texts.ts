/*
 * Supplies the texts of the notice about the move to another bank. Its name and addresses come
 * from `bank` and are filled in once, when the module loads.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * Users who came to pay see `migratedEpiMessage` and no link; the others see `migratedMessage` and
 * the link.
 */
export const nls = bundle("migrated", {
  migratedHeader: `Your User is Migrated to ${bank.name}`,
  migratedMessage: `As a part of Tolvany and Brimora Amalgamation, Your Internet Banking Facility has been migrated to ${bank.name}. Please click the below link to Login to ${bank.name} Internet Banking.`,
  brimoraLogin: `Click here to go to ${bank.name} Internet Banking Login Page.`,
  migratedEpiMessage: `As a part of Tolvany and Brimora Amalgamation, Your Internet Banking Facility has been migrated to ${bank.name}. Please re-initiate the transaction and select ${bank.name} to proceed.`,
  migratedNote: `Note: Users can use the same User ID and Passwords of eTolvany in ${bank.name} Internet Banking.`,
  brimoraURL: bank.internetBanking,
  migratedNote2: `Desktop Version of Internet Banking is also available under ${bank.desktopBanking}`,
});
